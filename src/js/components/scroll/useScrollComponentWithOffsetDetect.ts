import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Whether a list is scrolled further than `offset`: its header or footer then casts a shadow. */
export function useScrollComponentWithOffsetDetect({ offset }: { offset: number }) {
  const [detectFlag, setDetectFlag] = useState(false);
  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setDetectFlag(nativeEvent.contentOffset.y > offset),
    [offset],
  );
  return { detectFlag, onScroll };
}
