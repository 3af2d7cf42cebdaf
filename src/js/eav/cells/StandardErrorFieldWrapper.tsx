import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import type { FieldLayout } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import { DebounceConstants, debounce } from '@/utils/debounce';

interface Props {
  /** The field's error, shown under it. */
  error?: string;
  /** Called with the field's position once its layout has settled, so that a form can scroll to it. */
  onLayout?: (layout: FieldLayout) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const StandardErrorFieldWrapper = observer(function StandardErrorFieldWrapper(props: Props) {
  const { error, onLayout } = props;
  return (
    <View style={props.style} onLayout={useLayoutReport(onLayout)}>
      {props.children}
      {error ? (
        <Text role="alert" style={styles.error}>
          *{error}
        </Text>
      ) : null}
    </View>
  );
});

/** Reports a burst of layout changes once, with the last. A field that takes the place of another is told at once. */
export function useLayoutReport(onLayout: Props['onLayout']) {
  const known = useRef<FieldLayout>(undefined);
  useEffect(() => {
    if (known.current) onLayout?.(known.current);
  }, [onLayout]);
  return useMemo(() => {
    const report = onLayout && debounce(onLayout, DebounceConstants.LAYOUT_FIElDS);
    return ({ nativeEvent: { layout } }: { nativeEvent: { layout: FieldLayout } }) => {
      known.current = layout;
      report?.(layout);
    };
  }, [onLayout]);
}

const styles = StyleSheet.create({
  error: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['12_16'],
    color: ColorTheme.Red_600P,
    marginTop: DEFAULT_SPACING,
    marginHorizontal: DEFAULT_SPACING * 4,
    marginBottom: DEFAULT_SPACING * 2,
  },
});
