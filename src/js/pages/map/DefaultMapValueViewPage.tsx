import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopBar } from '@/base/topBar';
import type { MapValueInputs } from '@/eav/addresses';
import { afterInteractions } from '@/platform/interactions';
import { MapView } from '@/platform/map';
import { ColorTheme } from '@/theme';
import { type MapCamera, setYaMapCenterFromCoordinate } from '@/utils/geo';
import { pinAt } from './pinAt';

const ZOOM = 17;

/** Shows where one address lies. */
export default function DefaultMapValueViewPage({ headerTitle, coordinate }: MapValueInputs) {
  const { lat, lng } = coordinate;
  const map = useRef<MapCamera>(null);
  const markers = useMemo(() => [pinAt({ lat, lng })], [lat, lng]);
  useEffect(
    () => afterInteractions(() => setYaMapCenterFromCoordinate(map.current, { lat, lng }, ZOOM)),
    [lat, lng],
  );
  return (
    <View style={styles.page}>
      <TopBar showBack title={headerTitle.text} titleStyle={headerTitle.style} />
      <View style={styles.map}>
        <MapView ref={map} markers={markers} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  map: { flex: 1 },
});
