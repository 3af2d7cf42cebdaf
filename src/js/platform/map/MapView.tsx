import { type ComponentType, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { crashReports } from '@/platform/crashReports';
import { settings } from '@/platform/device';
import { Color, Typography } from '@/theme';
import { withinZoomLimits, ZOOM_LIMITS } from './fitRegion';
import type LeafletMap from './LeafletMap';
import type { MapMarker, MapViewProps } from './types';

type Drawing = ComponentType<Parameters<typeof LeafletMap>[0]>;

const TILES = settings.tilesUrl ?? `${settings.baseUrl ?? 'http://localhost'}/tiles/{z}/{x}/{y}.svg`;
/** The whole country, until the caller sets a camera. */
const START = { lat: 61.7, lon: 99.5, zoom: 3, order: 0 };
const NO_MARKERS: MapMarker[] = [];

/** The library behind the map is large, and most sessions go without it. */
let drawing: Drawing | undefined;
const load = async () => {
  drawing = (await import('./LeafletMap')).default;
  return drawing;
};

/** A map that fills the view around it. */
export function MapView({
  ref,
  markers = NO_MARKERS,
  isAimed = false,
  pins,
  coveredHeight = 0,
  ...events
}: MapViewProps) {
  const { onCameraMoving, onCameraMoved, onOfferPressed } = events;
  const [camera, setCamera] = useState(START);
  const [Shown, setShown] = useState(() => drawing);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    // Without a connection there are no map tiles either. The next map tries again.
    if (!drawing)
      load().then(
        (loaded) => setShown(() => loaded),
        (error) => {
          setFailed(true);
          crashReports.recordError(error, 'Map');
        },
      );
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      setCenter({ lat, lon }, wanted) {
        if (Number.isNaN(lat + lon + wanted)) return;
        const zoom = withinZoomLimits(wanted);
        setCamera(({ order }) => ({ lat, lon, zoom, order: order + 1 }));
      },
    }),
    [],
  );

  if (!Shown)
    return hasFailed ? (
      <Text allowFontScaling={false} style={styles.failure}>
        Не удалось загрузить карту
      </Text>
    ) : null;
  return (
    <Shown
      tilesUrl={TILES}
      camera={camera}
      zoomLimits={ZOOM_LIMITS}
      markers={markers}
      isAimed={isAimed}
      pins={pins}
      coveredHeight={coveredHeight}
      onOfferPressed={async (key) => onOfferPressed?.(key)}
      onCameraMoving={onCameraMoving && (async (move) => onCameraMoving(move))}
      onCameraMoved={async (move) => onCameraMoved?.(move)}
      dom={{ scrollEnabled: false, overScrollMode: 'never', contentInsetAdjustmentBehavior: 'never' }}
    />
  );
}

const styles = StyleSheet.create({
  failure: { ...Typography.paragraph.s, marginTop: 96, textAlign: 'center', color: Color.text.secondary },
});
