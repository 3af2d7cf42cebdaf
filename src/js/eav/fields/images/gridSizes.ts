import { DEFAULT_SPACING } from '@/theme';

/** The margin around each photo. */
export const ITEM_MARGIN = DEFAULT_SPACING / 2;
/** The margin left and right of the grid. */
export const LIST_MARGIN_HORIZONTAL = DEFAULT_SPACING * 4;
export const NUMBER_OF_COLUMNS = 2;

interface Grid {
  width: number;
  itemMargin: number;
  containerMarginHorizontal: number;
  numberOfColumns: number;
}

export const getItemWidth = ({ width, itemMargin, containerMarginHorizontal, numberOfColumns }: Grid) =>
  (width - 2 * containerMarginHorizontal - numberOfColumns * 2 * itemMargin) / numberOfColumns;
