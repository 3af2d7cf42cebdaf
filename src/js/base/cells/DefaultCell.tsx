import { isValidElement, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  AppearancePressable,
  type AppearancePressableProps,
  type CellAppearance,
  type CellSizeTable,
  type DrawnState,
  drawAppearanceComponent,
  type ForcedAppearance,
  getAppearancePropsForState,
  type IconSlot,
  type SizeName,
  type SizeTable,
  type StateName,
  type StateTable,
  sizeEntry,
  type TextSlot,
} from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, GlobalStyles } from '@/theme';

/** An element, a function of the cell's state, or the props of a separate pressable. */
export type SideElement =
  ReactNode | ((drawn: DrawnState<ForcedAppearance>) => ReactNode) | AppearancePressableProps;

type OfPressable =
  | 'state'
  | 'pressable'
  | 'chosen'
  | 'holdsButtons'
  | 'onPress'
  | 'onLongPress'
  | 'onPressIn'
  | 'onPressOut'
  | 'testID'
  | 'additionalPressableProps'
  | 'pressableContainerStyle'
  | 'aria-label';

export interface DefaultCellProps extends Pick<AppearancePressableProps, OfPressable> {
  stateAppearances?: StateTable<CellAppearance>;
  sizesAppearance?: CellSizeTable;
  size?: SizeName;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  Text?: TextSlot;
  Icon?: Omit<IconSlot, 'badge'>;
  Left?: SideElement;
  Right?: SideElement;
  children?: ReactNode | ((drawn: DrawnState<CellAppearance>) => ReactNode);
}

export function DefaultCell(props: DefaultCellProps) {
  const { stateAppearances, sizesAppearance, size, style, contentStyle, Left, Right, children } = props;
  const { Text: title, Icon, ...rest } = props;

  const rowSizes = sizesAppearance?.ContentContainer;
  const contentSizes = sizesAppearance?.Content;
  const rowSize = useMemo(() => sizeEntry(rowSizes, size), [rowSizes, size]);
  const contentSize = useMemo(() => sizeEntry(contentSizes, size), [contentSizes, size]);

  return (
    <AppearancePressable {...ofPressable(rest)}>
      {({ state }) => {
        const appearance = getAppearancePropsForState({ state, stateAppearances });
        const { Content } = appearance ?? {};
        return (
          <View style={[styles.row, rowSize.container, appearance?.ContentContainer?.style, style]}>
            <Side
              side={Left}
              state={state}
              forced={appearance?.Left}
              sizes={sizesAppearance?.Left}
              size={size}
            />
            <View style={[GlobalStyles.TextWrapper, contentSize.container, Content?.style, contentStyle]}>
              {title && (
                <Text
                  {...title.props}
                  style={[styles.title, Content?.textStyle, contentSize.textStyle, title.style]}
                >
                  {title.title}
                </Text>
              )}
              {Icon && (
                <SvgIcon name={Icon.name} {...Icon.props} {...Content?.iconProps} {...contentSize.icon} />
              )}
              {drawAppearanceComponent({ component: children, props: { state, appearance } })}
            </View>
            <Side
              side={Right}
              state={state}
              forced={appearance?.Right}
              sizes={sizesAppearance?.Right}
              size={size}
            />
          </View>
        );
      }}
    </AppearancePressable>
  );
}

const ofPressable = (props: Pick<AppearancePressableProps, OfPressable>) => ({
  state: props.state,
  pressable: props.pressable,
  chosen: props.chosen,
  holdsButtons: props.holdsButtons,
  onPress: props.onPress,
  onLongPress: props.onLongPress,
  onPressIn: props.onPressIn,
  onPressOut: props.onPressOut,
  testID: props.testID,
  additionalPressableProps: props.additionalPressableProps,
  pressableContainerStyle: props.pressableContainerStyle,
  'aria-label': props['aria-label'],
});

interface SideProps {
  side: SideElement;
  state: StateName;
  forced?: ForcedAppearance;
  sizes?: SizeTable;
  size?: SizeName;
}

function Side({ side, state, forced, sizes, size }: SideProps) {
  if (!isRecord(side)) {
    return drawAppearanceComponent({ component: side, props: { state, appearance: forced } });
  }
  return (
    <AppearancePressable
      {...side}
      sizesAppearance={sizes}
      size={size}
      additionalPressableProps={{
        hitSlop: side.hitSlop ?? 10,
        ...side.additionalPressableProps,
      }}
      forcedAppearance={forced}
    />
  );
}

const isRecord = (side: SideElement): side is AppearancePressableProps =>
  typeof side === 'object' && side !== null && !isValidElement(side) && !(Symbol.iterator in side);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', backgroundColor: ColorTheme.WHITE },
  title: { textAlign: 'center' },
});
