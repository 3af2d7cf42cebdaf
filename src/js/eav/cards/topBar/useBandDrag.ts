import { use, useMemo } from 'react';
import { PanResponder } from 'react-native';
import { EavPageModelDetailWrapperContext } from '@/eav/navigation';

/** A finger that has moved less is still a press. */
const SLOP = 8;
/** For how many milliseconds the list goes on at the speed of a finger that has let go. */
const GLIDE = 250;

/** The band lies over the card's list, not in it: a drag from one of its buttons or strips is handed on to the list. */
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
