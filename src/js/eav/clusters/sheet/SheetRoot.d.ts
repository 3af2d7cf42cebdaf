import type BottomSheet from '@gorhom/bottom-sheet';
import type { ReactElement, RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';

interface Props {
  sheet: RefObject<BottomSheet | null>;
  /** Where the sheet is among the places at which it rests, also on its way from one to another. */
  place: SharedValue<number>;
  highest: number;
  onRefresh: () => void;
  children: ReactElement;
}

/**
 * Lies over the map with the sheet in it: a touch beside the sheet is the map's. Inside the sheet a swipe to the side stays
 * with the photos, and a drag is no press. A wheel and keys raise the sheet before they roll its list, as a finger does, and
 * lower it again from the list's top.
 */
export function SheetRoot(props: Props): ReactElement;
