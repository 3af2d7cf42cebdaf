import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { useBottomInset } from '@/base/keyboard';
import { ColorTheme } from '@/theme';

type ButtonProps = ComponentProps<typeof MainButton>;

interface Props {
  /** The primary button. */
  Right: ButtonProps;
  /** The secondary button beside the primary one. */
  Left?: ButtonProps;
  /** With a store and no `state` of its own, the secondary button works only while something is selected. */
  store?: { readonly selected: boolean };
  loading?: boolean;
  needToShowLine?: boolean;
  lineStyle?: StyleProp<ViewStyle>;
  supportBottomSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/** The bottom bar of sheets and pages, with one primary action. */
export const ModalizeFooter = observer(function ModalizeFooter({ Right, Left, store, ...props }: Props) {
  const bottom = useBottomInset();
  return (
    <View style={props.containerStyle} onLayout={props.onLayout}>
      {props.children}
      {props.needToShowLine ? <View style={[styles.line, props.lineStyle]} /> : null}
      <View style={[styles.row, props.style]}>
        {Left ? (
          <MainButton
            appearanceType="link"
            {...Left}
            state={Left.state ?? (store?.selected ? undefined : 'disabled')}
            style={[styles.wide, styles.quiet, Left.style]}
            contentStyle={[styles.leftContent, Left.contentStyle]}
            textStyle={[styles.leftText, Left.textStyle]}
          />
        ) : null}
        <MainButton
          appearanceType="button"
          sizeAppearanceType="button"
          size="medium"
          saves
          {...Right}
          style={[Left ? styles.main : styles.wide, Right.style]}
          defaultCellStyle={[(props.loading || Right.waiting) && styles.busy, Right.defaultCellStyle]}
          loading={props.loading}
        />
      </View>
      {props.supportBottomSafeArea ? <View style={[styles.ground, { height: bottom }]} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: ColorTheme.WHITE,
  },
  line: { height: 1, backgroundColor: 'rgb(237, 237, 237)' },
  ground: { backgroundColor: ColorTheme.WHITE },
  wide: { flexGrow: 1, flexShrink: 1 },
  // On a narrow screen the secondary button keeps room for one word, and a long main title wraps.
  quiet: { minWidth: 76 },
  main: { minWidth: 160, flexShrink: 1 },
  leftContent: { flexGrow: 1, alignItems: 'flex-start' },
  leftText: { textAlign: 'left' },
  // The spinner takes the room of the padding, so that the button keeps its width and pushes nothing aside.
  busy: { paddingHorizontal: 6 },
});
