import { StyleSheet } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import type { IResultLocationByGeocode } from '@/eav/forms';
import type { PickerItemProps } from '@/eav/sheets';
import type { AddressSuggestion } from '@/platform/suggestions';
import { toDefaultLoaderModalizeWithCloseCallback } from '@/services/sheets';
import { DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { getGeoDetailQueryStringYamapSuggestion } from '@/utils/geo';
import { useGeoDetail } from './geocoding';

/** A picker offers suggestions and hands back addresses. */
export type AddressPickerItem = AddressSuggestion | IResultLocationByGeocode;

type Props = Pick<PickerItemProps<AddressPickerItem>, 'item' | 'onPressWithNewItem'>;

export const titleOfAddress = (item: AddressPickerItem) =>
  'displayText' in item ? item.displayText : item.text;

/** A suggestion in an items picker. The picker gets the address that the platform finds for it. */
export function YandexModalizeCell({ item, onPressWithNewItem }: Props) {
  const { fetchGeoDetail } = useGeoDetail();
  const displayText = titleOfAddress(item);
  const choose = async () => {
    const loader = await toDefaultLoaderModalizeWithCloseCallback();
    try {
      const query = getGeoDetailQueryStringYamapSuggestion({ displayText });
      onPressWithNewItem((await fetchGeoDetail({ query })).data);
    } catch {
      // The user has been told, and can choose another one.
    } finally {
      void loader.close();
    }
  };
  return (
    <AppearancePressable
      stateAppearancesType="RelationFilterFieldCell"
      Text={{ title: displayText, style: styles.text }}
      hitSlop={10}
      style={styles.row}
      onPress={choose}
    />
  );
}

export const renderAdressModalizeItem = (props: Props) => <YandexModalizeCell {...props} />;

const styles = StyleSheet.create({
  row: { marginHorizontal: DEFAULT_SPACING * 2, marginBottom: DEFAULT_SPACING * 2, padding: 12 },
  text: { ...GlobalStyles.FieldText, flexShrink: 1 },
});
