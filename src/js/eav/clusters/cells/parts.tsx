import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/base/text';
import { ObjectRealtyStatus } from '@/components/objectRealtyStatus';
import { PhotoPager } from '@/components/photoPager';
import { photosOfField } from '@/eav/cards/photos';
import { TextEavModelFieldComponent, type VisibleField } from '@/eav/lists/cells';
import type { EavModel } from '@/eav/model';
import { Color, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';

export interface MapCardProps<M> {
  item: M;
  onPress?: (item: M) => void;
}

export const RecordPhotos = <M extends EavModel>({ item, onPress }: MapCardProps<M>) => (
  <PhotoPager key={item.id} photos={photosOfField(item.getField('images'))} onPress={() => onPress?.(item)} />
);

interface PriceRowProps {
  item: EavModel;
  price: string | undefined;
  priceStyle?: StyleProp<TextStyle>;
  /** Shown right after the price. */
  children?: ReactNode;
}

/** A record's price, and its status at the other end. */
export const PriceRow = observer(function PriceRow({ item, price, priceStyle, children }: PriceRowProps) {
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.price, priceStyle]}>
        {price}
      </Text>
      {children}
      <View style={styles.status}>
        <ObjectRealtyStatus status={item.status} />
      </View>
    </View>
  );
});

export const mapCardStyles = StyleSheet.create({
  small: { ...Typography.label_light.l, color: Color.text.secondary },
});

/** A field's value in one grey line. */
export const smallTextField = (external_id: string): VisibleField => ({
  external_id,
  component: TextEavModelFieldComponent,
  props: { style: mapCardStyles.small },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  price: { ...Typography.title.xl, flexShrink: 0, color: ColorTheme.BLACK },
  // A long status gets only the width that the price leaves.
  status: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', marginLeft: DEFAULT_SPACING * 6 },
});
