/*
 * Builds a list row from the shared list component: photos, price and unit price go into its
 * header, and the address and update time follow as visible fields. The unit price is worked out
 * here, because it depends on which of two fields the record has.
 */
import { observer } from 'mobx-react-lite';
import { Text } from '@/base/text';
import {
  AddressEavModelFieldComponent,
  type MapCardProps,
  MapEavListModelComponent,
  mapCardStyles,
  PriceRow,
  RecordPhotos,
  smallTextField,
} from '@/eav/clusters/cells';
import type { VisibleField } from '@/eav/lists';
import { type EavModel, formatEavField } from '@/eav/model';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { ObjectRealtyChangedPrice } from './priceChange';

const visibleFields: VisibleField[] = [
  { external_id: 'address', component: AddressEavModelFieldComponent },
  smallTextField('updated_at'),
];

/** Of these fields the first one that the record has is shown, even if it is empty. */
const unitPrices = [
  { id: 'price_quad_meter', unit: `/м${SPECIAL_SYMBOLS.square_symbol}`, none: 'Без цены за квадратный метр' },
  { id: 'price_hundred', unit: '/сот.', none: 'Без цены за сотку' },
];

/**
 * Looks for the presence of a field, not for a value. A record with an empty price_quad_meter and
 * a price_hundred of 5 therefore reads "Без цены за квадратный метр", and the second price is not
 * tried.
 */
function unitPriceText(item: EavModel) {
  const price = unitPrices.find(({ id }) => item.getField(id));
  if (!price) return 'Без специальной цены';
  const field = item.getField(price.id);
  // The unit is added to the formatted text, as in "90 000 ₽" becoming "90 000 ₽/сот.". An empty
  // field has to format to an empty text without the unit, or the fallback after || would not be
  // reached.
  return formatEavField({ inputData: { field }, pipeValue: (text) => text + price.unit }) || price.none;
}

/** An object in the list under the map. */
export const ObjectRealtyListView = observer(function ObjectRealtyListView(props: MapCardProps<EavModel>) {
  const { item, onPress } = props;
  return (
    <MapEavListModelComponent
      model={item}
      onPress={onPress}
      visibleFields={visibleFields}
      showShortInfo
      Header={
        <>
          <RecordPhotos {...props} />
          <PriceRow item={item} price={formatEavField({ inputData: { field: item.getField('price') } })}>
            <ObjectRealtyChangedPrice model={item} />
          </PriceRow>
          <Text numberOfLines={1} style={mapCardStyles.small}>
            {unitPriceText(item)}
          </Text>
        </>
      }
    />
  );
});
