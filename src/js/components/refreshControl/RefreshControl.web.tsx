import { type ReactNode, useEffect, useRef } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ColorTheme } from '@/theme';
import { pullToRefresh } from './pullToRefresh';

interface Props {
  refreshing: boolean;
  onRefresh?: () => void;
  inverted?: boolean;
  /** The list's own style. The list passes it here, and itself as `children`. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Browsers have no such control: the list is wrapped in a view that watches the finger. */
export function RefreshControl({ refreshing, onRefresh, inverted, style, children }: Props) {
  const list = useRef<View>(null);
  const spinner = useRef<View>(null);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = onRefresh;
  });
  const refreshes = Boolean(onRefresh);
  useEffect(
    () =>
      refreshes
        ? pullToRefresh({
            list: list.current as unknown as HTMLElement,
            spinner: spinner.current as unknown as HTMLElement,
            inverted,
            onRefresh: () => refresh.current?.(),
          })
        : undefined,
    [inverted, refreshes],
  );
  return (
    <View ref={list} style={style}>
      {children}
      <View ref={spinner} aria-hidden={!refreshing} style={[styles.spinner, refreshing && styles.refreshing]}>
        {/* An invisible animation would keep the browser busy while the list scrolls. */}
        <ActivityIndicator
          size={24}
          color={ColorTheme.BLUE_600P}
          animating={refreshing}
          hidesWhenStopped={false}
          aria-label="Обновляется"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    top: 12,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: ColorTheme.WHITE,
    shadowColor: ColorTheme.BLACK_0_28,
    shadowOffset: { width: 0, height: 3 },
    shadowRadius: 8,
    opacity: 0,
    pointerEvents: 'none',
  },
  refreshing: { opacity: 1 },
});
