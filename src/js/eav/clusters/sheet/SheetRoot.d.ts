import type BottomSheet from '@gorhom/bottom-sheet';
import type { ReactElement, RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';

interface Props {
  sheet: RefObject<BottomSheet | null>;
  /** The sheet's position among its resting places, also while it moves between two of them. */
  place: SharedValue<number>;
  highest: number;
  onRefresh: () => void;
  children: ReactElement;
}

/**
 * Lies over the map and contains the sheet. Touches beside the sheet reach the map. In the sheet, horizontal
 * swipes move the photos, and a drag is no press. A mouse wheel and keys first raise the sheet and then
 * scroll its list, as a finger does. At the top of the list they lower the sheet.
 */
export function SheetRoot(props: Props): ReactElement;
