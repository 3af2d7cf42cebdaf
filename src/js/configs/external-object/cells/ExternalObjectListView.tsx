/*
 * Draws one external object in a list: photos, the price with its change, the price per unit and,
 * through the shared map cell, the short description and two small fields. The texts come from the
 * record or its model, so this component only handles values that are missing.
 */
import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import {
  type MapCardProps,
  MapEavListModelComponent,
  mapCardStyles,
  PriceChangeBox,
  PriceRow,
  RecordPhotos,
  smallTextField,
} from '@/eav/clusters/cells';
import { fieldText } from '@/eav/model';
import type { ExternalObjectModel } from '../ExternalObjectModel';

type Props = MapCardProps<ExternalObjectModel> & { style?: StyleProp<ViewStyle> };

/**
 * Built once for the module, so each render passes the same array.
 */
const visibleFields = ['address_text', 'last_update_time'].map(smallTextField);

/** Another site's listing in a list. */
export const ExternalObjectListView = observer(function ExternalObjectListView({
  item,
  onPress,
  style,
}: Props) {
  // An empty text counts as no price too, hence `||` and not `??`.
  const price = fieldText(item, 'price') || 'Без цены';
  // A missing field becomes the text "undefined", which parses to NaN and hides the change box. A
  // change of 0 is a number, so its box is shown.
  const change = Number.parseFloat(
    String(item.getField('percent_changed_price')?.getMainValue<'decimal'>()?.value),
  );
  return (
    <MapEavListModelComponent
      model={item}
      onPress={onPress}
      visibleFields={visibleFields}
      showShortInfo
      style={style}
      Header={
        <>
          <RecordPhotos item={item} onPress={onPress} />
          <PriceRow item={item} price={price}>
            {!Number.isNaN(change) && <PriceChangeBox price={change} icon="ChevroneDown" />}
          </PriceRow>
          {!!item.pricePerUnit && (
            <Text numberOfLines={1} style={mapCardStyles.small}>
              {item.pricePerUnit}
            </Text>
          )}
        </>
      }
    />
  );
});
