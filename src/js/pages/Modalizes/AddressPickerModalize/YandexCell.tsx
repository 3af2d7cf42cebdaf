/*
 * Draws one address suggestion as a pressable row with a location icon, and returns the whole
 * suggestion to the list when pressed.
 */
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import type { AddressSuggestion } from '@/platform/suggestions';
import { ColorTheme, ICON_SIZE } from '@/theme';
import { YandexCellStyle } from './AddressPickerModalize.styles';

interface Props {
  item: AddressSuggestion;
  index: number;
  onPress: (item: AddressSuggestion) => void;
}

/**
 * Shared by all rows. The icon isn't pressable by itself.
 */
const place = {
  Icon: {
    name: 'Location',
    props: { width: ICON_SIZE.Mini, height: ICON_SIZE.Mini, Stroke: ColorTheme.DARK_GREY },
  },
  pressable: false,
} as const;

/**
 * `index` serves the test ID alone: the first row is `address_item_0`.
 */
export const YandexCell = ({ item, index, onPress }: Props) => (
  <DefaultCell
    testID={`address_item_${index}`}
    stateAppearances={DefaultCellAppearances.cell}
    style={YandexCellStyle.row}
    Left={place}
    Text={{ title: item.displayText, style: YandexCellStyle.text }}
    onPress={() => onPress(item)}
  />
);
