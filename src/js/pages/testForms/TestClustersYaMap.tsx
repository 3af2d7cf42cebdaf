import BottomSheet from '@gorhom/bottom-sheet';
import { useMemo, useRef, useState } from 'react';
import { Button } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { joinOffers, offerMarker, YandexMap, type YandexMapHandle } from '@/eav/clusters';
import { useWindowSize } from '@/platform/window';
import { CrashAnalyticsService } from '@/services/analytics';
import { mockMapClusters, mockObjectRealtyOffersData } from './mapMocks';

const corner = { lat: 20, lng: 20 };
const { bbox, offers } = mockObjectRealtyOffersData.data;

const log = (region: object) =>
  CrashAnalyticsService.log({ str: JSON.stringify(region), domain: 'TestClustersYaMap' });

function addAllMarkers(map: YandexMapHandle | null) {
  map?.getVisibleRegion(log, { bottomLeft: corner, topRight: corner });
  map?.clear();
  map?.addClusters(mockMapClusters);
  map?.addOffers(joinOffers(offers).map(offerMarker));
  map?.setCenter({ bottomLeft: bbox.lowerCorner, topRight: bbox.upperCorner });
}

/** The map of the realty search with static markers, to be tried by hand. */
export default function TestClustersYaMap() {
  const map = useRef<YandexMapHandle>(null);
  const [camera, setCamera] = useState({ point: { lat: 0, lng: 0 }, zoom: 1 });
  const [barHeight, setBarHeight] = useState(0);
  const { width, height } = useWindowSize();
  const snapPoints = useMemo(() => ['25%', '50%', height - barHeight], [height, barHeight]);
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <TopBar title="YAMAP TEST" onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)} />
      <Button title="add all markers" onPress={() => addAllMarkers(map.current)} />
      <Button title="clear markers" onPress={() => map.current?.clear()} />
      <Text>{`${width} ${height}`}</Text>
      <Text>{`${camera.point.lat} ${camera.point.lng}`}</Text>
      <Text>{camera.zoom}</Text>
      <YandexMap
        ref={map}
        height={height - 200}
        onCameraPositionChange={({ nativeEvent }) => setCamera(nativeEvent.cameraPosition)}
      />
      <BottomSheet index={1} snapPoints={snapPoints} enableDynamicSizing={false}>
        {null}
      </BottomSheet>
    </GestureHandlerRootView>
  );
}
