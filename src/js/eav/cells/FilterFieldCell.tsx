import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable, type AppearancePressableProps, Appearances } from '@/base/appearance';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { FormFieldHeader, type FormFieldHeaderProps } from './FormFieldHeader';

export interface FilterFieldCellProps
  extends Pick<AppearancePressableProps, 'state' | 'stateAppearances' | 'onPress' | 'style'> {
  header: FormFieldHeaderProps;
  showHeader?: boolean;
  required?: boolean;
  editable?: boolean;
  pressable?: boolean;
  /** The cell contains a text input, and is no button itself. */
  typed?: boolean;
  /** What a screen reader says of a cell that is a button. */
  'aria-label'?: string;
  /** Chooses the action at the right end. */
  selected?: boolean;
  selectableRightProps?: AppearancePressableProps;
  defaultRightProps?: AppearancePressableProps;
  leftComponent?: ReactNode;
  children?: ReactNode;
  mainContentContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

// Delays the pressed look, so that scrolling highlights no field. The browser's pressable has its own name for the
// prop.
const delayed = { unstable_pressDelay: 300, delayPressIn: 300 } as PressableProps;
const typedInto: PressableProps = { ...delayed, role: undefined, tabIndex: -1 };

/** The cell of one field, in filters and forms alike. */
export const FilterFieldCell = observer(function FilterFieldCell(props: FilterFieldCellProps) {
  const { header, showHeader, required, editable, state, selected } = props;
  const rightProps = selected ? props.selectableRightProps : props.defaultRightProps;
  return (
    <AppearancePressable
      holdsButtons
      stateAppearances={props.stateAppearances ?? Appearances.FilterField}
      state={state}
      style={props.style}
      pressable={editable !== false && props.pressable !== false}
      onPress={editable ? props.onPress : undefined}
      aria-label={props['aria-label']}
      additionalPressableProps={props.typed ? typedInto : delayed}
    >
      {({ appearance }) => (
        <View
          style={[
            styles.container,
            appearance?.additionalContentStyle,
            showHeader ? styles.withHeader : styles.withoutHeader,
            props.mainContentContainerStyle,
          ]}
        >
          {props.leftComponent}
          <View style={styles.column}>
            {showHeader && (
              <FormFieldHeader
                {...header}
                title={{
                  text: required ? <RequiredTitle text={header.title?.text} /> : header.title?.text,
                  style: [header.title?.style, state === 'error' && styles.wrong],
                }}
                clear={editable ? header.clear : undefined}
              />
            )}
            <View style={[styles.content, props.contentContainerStyle]}>{props.children}</View>
          </View>
          {rightProps && <AppearancePressable stateAppearances={Appearances.icon_blue} {...rightProps} />}
        </View>
      )}
    </AppearancePressable>
  );
});

export const RequiredTitle = ({ text }: { text?: ReactNode }) => (
  <>
    {text}
    <Text style={styles.wrong}>*</Text>
  </>
);

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexShrink: 1,
    paddingHorizontal: DEFAULT_SPACING * 2,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.TRANSPARENT,
  },
  withHeader: { paddingVertical: DEFAULT_SPACING * 2 },
  withoutHeader: { paddingVertical: DEFAULT_SPACING * 4 },
  column: { ...GlobalStyles.TextWrapper, minWidth: 0 },
  content: { flexDirection: 'row', alignItems: 'center' },
  wrong: { color: ColorTheme.Red_600P },
});
