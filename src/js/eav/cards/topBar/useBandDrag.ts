import { use, useMemo } from 'react';
import { PanResponder } from 'react-native';
import { EavPageModelDetailWrapperContext } from '@/eav/navigation';

/** A touch that moves less than this is a press. */
const SLOP = 8;
/** A released list glides as far as the finger would move in so many milliseconds. */
const GLIDE = 250;

/** The top bar lies over the list, not in it: drags that start on its buttons are passed to the list. */
export function useBandDrag() {
  const { fieldList, scrollY } = use(EavPageModelDetailWrapperContext) ?? {};
  return useMemo(() => {
    let start = 0;
    const scroll = (distance: number, animated: boolean) =>
      fieldList?.current?.scrollToOffset({ offset: Math.max(0, start - distance), animated });
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dy) > Math.max(SLOP, Math.abs(dx)),
      onPanResponderGrant: () => {
        start = scrollY?.value ?? 0;
      },
      onPanResponderMove: (_, { dy }) => scroll(dy, false),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dy, vy }) => scroll(dy + vy * GLIDE, true),
    }).panHandlers;
  }, [fieldList, scrollY]);
}
