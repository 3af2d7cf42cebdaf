import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import type { VisibleField } from '@/eav/lists/cells';
import type { EAVFieldsWithValues } from '@/eav/model';
import { Color, FontSizeStyles, FontStylesInter } from '@/theme';
import { StationCell } from './StationCell';

interface Props {
  field: EAVFieldsWithValues;
  /** With `hideAddress` among its props only the station is shown. */
  option?: VisibleField;
  numberOfLines?: number;
}

/** An address under its main metro station. */
export function AddressEavModelFieldComponent({ field, option, numberOfLines }: Props) {
  const address = field.getMainValue<'address'>();
  const station = address?.stations?.find(({ is_main }) => is_main);
  return (
    <View>
      {station && <StationCell station={station} />}
      {!option?.props?.hideAddress && (
        <Text numberOfLines={numberOfLines} style={styles.address}>
          {address?.location?.full_address_text || 'Без адреса'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  address: { ...FontStylesInter.Regular, ...FontSizeStyles['13_20'], color: Color.text.secondary },
});
