import { useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { convertStringCoordinates, type MapCamera } from '@/utils/geo';
import { useWindowSize } from '../window';
import { fitRegion } from './fitRegion';
import { MapView } from './MapView';
import type { CameraMove, ClusterMapViewProps, MapOffer, MapPins, MapRegion } from './types';

interface Drawn<Offer extends MapOffer> extends MapPins {
  offers: readonly Offer[];
}

/** Converted to numbers and clamped to the world's bounds, which a zoomed-out camera exceeds. */
const onEarth = ({ bottomLeft, topRight }: MapRegion<number | string>): MapRegion => ({
  bottomLeft: convertStringCoordinates(bottomLeft),
  topRight: convertStringCoordinates(topRight),
});

/** A map as wide as the window, with counted clusters, and price markers of which one can be chosen. */
export function ClusterMapView<Offer extends MapOffer>(props: ClusterMapViewProps<Offer>) {
  const { ref, height, onCameraPositionWithRegionChanged, onOfferPressed } = props;
  const { width } = useWindowSize();
  const map = useRef<MapCamera>(null);
  const [pins, setPins] = useState<Drawn<Offer>>({ clusters: [], offers: [], order: 0 });

  useImperativeHandle(ref, () => {
    const change = (next: (now: Drawn<Offer>) => Partial<Drawn<Offer>>) =>
      setPins((now) => ({ ...now, ...next(now), order: now.order + 1 }));
    const fit = (region: MapRegion<number | string>, coveredHeight?: number) =>
      fitRegion(onEarth(region), { width, height, coveredHeight });
    return {
      clear: (chosenKey) => change(() => ({ clusters: [], offers: [], chosenKey })),
      addClusters: (more) => change(({ clusters }) => ({ clusters: [...clusters, ...more] })),
      addOffers: (more) => change(({ offers }) => ({ offers: [...offers, ...more] })),
      setCenter(region, coveredHeight) {
        const { center, zoom } = fit(region, coveredHeight);
        map.current?.setCenter(center, zoom);
      },
      // Computed without the map, which may still be moving to the region, or never load.
      getVisibleRegion: (callback, region) =>
        void Promise.resolve({ ...onEarth(region), zoom: fit(region).zoom }).then(callback),
    };
  }, [width, height]);

  const report = (finished: boolean) => (move: CameraMove) => {
    const { center: point, zoom, byGesture, isUncovered, region } = move;
    const reason = isUncovered ? 'UNCOVERED' : byGesture ? 'GESTURES' : 'APPLICATION';
    const cameraPosition = { point, zoom, reason, finished } as const;
    onCameraPositionWithRegionChanged?.({ nativeEvent: { cameraPosition, region: onEarth(region) } });
  };
  const press = (key: string) => {
    const offer = pins.offers.find((one) => one.key === key);
    if (!offer) return;
    const selected = key !== pins.chosenKey;
    setPins((now) => ({ ...now, chosenKey: selected ? key : undefined }));
    onOfferPressed?.({ nativeEvent: { offer, selected } });
  };

  return (
    <View style={{ height }}>
      <MapView
        ref={map}
        pins={pins}
        coveredHeight={props.coveredHeight}
        onOfferPressed={press}
        onCameraMoving={report(false)}
        onCameraMoved={report(true)}
      />
    </View>
  );
}
