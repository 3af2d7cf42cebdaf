/*
 * Turns the percentage of a price change into an arrow that points up for a rise and down
 * otherwise.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { PriceChangeBox, type PriceChangeProps } from '@/eav/clusters/cells';
import { type EavModel, fieldText } from '@/eav/model';

export const ObjectRealtyPriceIcon = memo(function ObjectRealtyPriceIcon({ price, style }: PriceChangeProps) {
  // A change of 3.5 keeps the arrow upright, while 0 and -2 turn it over. A transform in the
  // caller's style would replace this rotation.
  return <PriceChangeBox price={price} icon="ArrowUp" style={[price > 0 ? null : styles.down, style]} />;
});

/** The arrow after an object's price. Nothing if no change is known. */
export function ObjectRealtyChangedPrice({ model }: { model: EavModel }) {
  // The check is on text, so a change of "0" still draws an arrow. Only an empty text draws none.
  const change = fieldText(model, 'percent_changed_price');
  return change ? <ObjectRealtyPriceIcon price={Number.parseFloat(change)} /> : null;
}

const styles = StyleSheet.create({
  down: { transform: [{ rotate: '180deg' }] },
});
