/*
 * Draws one record as a pressable card: a photo or a placeholder on top, then the price with its
 * change arrow, a short description, the address and the time of the last update. The values are
 * read from the item during rendering, so the observer wrapper draws the card again when an
 * observable value among them changes. The address, the date and the marker are left out when
 * absent, while the photo area keeps its place.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ImagePreset } from '@/base/avatar';
import { Text } from '@/base/text';
import { MarkerBadge } from '@/components/markerBadge';
import { SupportedDiffTypesFile } from '@/components/media';
import { PhotoPlaceholder } from '@/components/photoPager';
import { photosOfField } from '@/eav/cards/photos';
import {
  AddressEavModelFieldComponent,
  type MapCardProps,
  mapCardStyles,
  PriceRow,
} from '@/eav/clusters/cells';
import { type EavModel, formatEavField } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { MomentFormats } from '@/utils/dates';
import { inZone } from '@/utils/zones';
import { ObjectRealtyChangedPrice } from './priceChange';

type Props<M> = MapCardProps<M> & { style?: StyleProp<ViewStyle> };

/** An object as a card of a fixed size, for rows that scroll sideways. */
export const ObjectRealtyListDesktopView = observer(function ObjectRealtyListDesktopView<M extends EavModel>({
  item,
  onPress,
  style,
}: Props<M>) {
  // Only the first photo is used. With no photos the destructuring gives undefined, which selects
  // the placeholder below.
  const [photo] = photosOfField(item.getField('images'));
  const address = item.getField('address');
  const markerColor = item.getMarkerColor();
  // Without onPress the card gets no button role and a press does nothing. The style of the caller
  // comes after the card's own, so it can override the fixed size.
  return (
    <Pressable role={onPress && 'button'} onPress={() => onPress?.(item)} style={[styles.card, style]}>
      <View style={styles.photo}>
        {photo ? (
          <SupportedDiffTypesFile
            {...photo}
            preset={ImagePreset.CardObject}
            ContainerStyle={StyleSheet.absoluteFill}
          />
        ) : (
          <PhotoPlaceholder />
        )}
      </View>
      <View style={styles.texts}>
        <PriceRow
          item={item}
          price={formatEavField({ inputData: { field: item.getField('price') } })}
          priceStyle={Typography.button.l}
        >
          <ObjectRealtyChangedPrice model={item} />
        </PriceRow>
        <Text numberOfLines={1} style={styles.shortInfo}>
          {item.short_info_param_text}
        </Text>
        {address && <AddressEavModelFieldComponent field={address} numberOfLines={1} />}
        {item.updated_at && (
          <Text style={[mapCardStyles.small, styles.date]}>
            {inZone(item.updated_at.date, mainUserInfoStore.timezone).format(MomentFormats.DATETIME)}
          </Text>
        )}
      </View>
      {markerColor && <MarkerBadge color={markerColor} />}
    </Pressable>
  );
});

/**
 * The sizes depend on each other: 300 for the card less 160 for the photo leaves 140 for the
 * texts, padding included. The automatic top margin of the date takes up the free height, which
 * keeps the date at the bottom when other lines are absent.
 */
const styles = StyleSheet.create({
  card: { width: 260, height: 300, borderRadius: BorderRadius.Medium, backgroundColor: ColorTheme.WHITE },
  photo: {
    height: 160,
    borderTopLeftRadius: BorderRadius.Medium,
    borderTopRightRadius: BorderRadius.Medium,
    overflow: 'hidden',
    backgroundColor: ColorTheme.BLACK_0_8,
  },
  texts: { flex: 1, rowGap: DEFAULT_SPACING, padding: DEFAULT_SPACING * 2 },
  shortInfo: { ...Typography.label.xl, color: ColorTheme.BLACK },
  date: { marginTop: 'auto' },
});
