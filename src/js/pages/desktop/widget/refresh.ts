import { createRef, type Ref, type RefObject, useImperativeHandle, useLayoutEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface RefreshHandle {
  /** Loads the widget again. Nobody waits for the result. `quietly` keeps the old data visible meanwhile. */
  refresh(quietly?: boolean): unknown;
}

export interface WidgetProps {
  ref?: Ref<RefreshHandle>;
  style?: StyleProp<ViewStyle>;
}

export interface FirstPageWidgetProps extends WidgetProps {
  /** Called when a load has ended, successfully or not. Must always be the same function. */
  onLoaded(): void;
}

/** A ref for each widget, and a function that refreshes all mounted ones. */
export function useRefreshWidgetsRefsFactory<Key extends string>(keys: readonly Key[]) {
  const [factory] = useState(() => {
    const slots = keys.map((key) => [key, createRef<RefreshHandle>()] as const);
    return {
      refMap: Object.fromEntries(slots) as Record<Key, RefObject<RefreshHandle | null>>,
      onRefresh(quietly?: boolean) {
        for (const [, slot] of slots) slot.current?.refresh(quietly);
      },
    };
  });
  return factory;
}

export function useRefreshHandle(ref: WidgetProps['ref'], refresh: RefreshHandle['refresh']) {
  useImperativeHandle(ref, () => ({ refresh }), [refresh]);
}

/** Loads before the widget is first painted, and at each refresh. `load` must always be the same function. */
export function useWidgetLoad(ref: WidgetProps['ref'], load: RefreshHandle['refresh']) {
  useRefreshHandle(ref, load);
  useLayoutEffect(() => void load(), [load]);
}
