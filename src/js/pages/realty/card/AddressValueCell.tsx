import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import { toDefaultMapValueViewPage } from '@/eav/addresses';
import {
  convertLocationGeocodeUndergroundToUnderground,
  type IResultLocationByGeocode,
  type IUnderground,
} from '@/eav/forms';
import { ShareService } from '@/services/device';
import { useComponentId } from '@/services/navigation';
import { toBottomSheetUniversalSectionListModalize } from '@/services/sheets';
import { BorderRadius, Color, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { block } from './block';
import { MetroCellVer2 } from './MetroCellVer2';
import { YandexLinkingService } from './YandexLinkingService';

interface Props {
  value: IResultLocationByGeocode;
  style?: StyleProp<ViewStyle>;
  HeaderComponent?: ReactNode;
}

const showStations = (address: string, stations: IUnderground[]) =>
  toBottomSheetUniversalSectionListModalize({
    title: { text: 'Ближайщие метро' },
    listProps: {
      sections: [
        {
          key: 'address',
          data: [{ text: address }],
          renderItem: () => (
            <View style={styles.row}>
              <Text style={styles.address}>{address}</Text>
            </View>
          ),
        },
        {
          key: 'under',
          data: stations,
          renderItem: ({ item }: { item: IUnderground }) => (
            <MetroCellVer2 underground={item} style={styles.row} />
          ),
        },
      ],
    },
  });

const Link = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <AppearancePressable
    stateAppearancesType="default"
    hitSlop={{ top: 12, bottom: 12 }}
    Text={{ title, style: [Typography.paragraph.s, { color }] }}
    onPress={onPress}
  />
);

/** The location of an object: its address, the nearest station, and a link to the map. */
export function AddressValueCell({ value, style, HeaderComponent }: Props) {
  const componentId = useComponentId();
  const { text, coordinates } = value;
  const stations = (value.underground ?? []).map((station) =>
    'attributes' in station ? convertLocationGeocodeUndergroundToUnderground(station) : station,
  );
  const showOnMap = () => {
    const inputs = { headerTitle: { text: 'Объект на карте' }, coordinate: coordinates };
    if (componentId) void toDefaultMapValueViewPage(componentId, inputs);
  };
  const share = () => {
    const url = YandexLinkingService.makeYandexUrl({ marker_coordinate: coordinates });
    // Closing the share sheet without a choice is reported as a failure, too.
    ShareService.shareLink({ url }).catch(() => {});
  };
  return (
    <View style={[styles.block, style]}>
      {HeaderComponent}
      <Text style={styles.address}>{text}</Text>
      {stations[0] && <MetroCellVer2 underground={stations[0]} />}
      <View style={styles.footer}>
        {stations.length > 0 && (
          <Link title="Ещё метро" color={ColorTheme.BLUE_700} onPress={() => showStations(text, stations)} />
        )}
        <Link title="На карте" color={Color.text.secondary} onPress={showOnMap} />
        <AppearancePressable
          aria-label="Поделиться адресом"
          stateAppearancesType="icon"
          pressableContainerStyle={styles.share}
          Icon={{ name: 'Export', props: { width: 24, height: 24, Stroke: Color.text.secondary } }}
          onPress={share}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { ...block, rowGap: DEFAULT_SPACING * 2 },
  address: { ...Typography.title.m, color: ColorTheme.BLACK },
  footer: { flexDirection: 'row', alignItems: 'center', columnGap: 16, marginTop: DEFAULT_SPACING },
  share: { marginLeft: 'auto' },
  row: {
    marginHorizontal: DEFAULT_SPACING * 2,
    padding: DEFAULT_SPACING * 4,
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.WHITE,
  },
});
