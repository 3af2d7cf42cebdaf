import type { Ref } from 'react';
import type { GeoPoint, MapCamera } from '@/utils/geo';

export interface MapRegion<V = number> {
  bottomLeft: GeoPoint<V>;
  topRight: GeoPoint<V>;
}

/** The position of the camera. */
export interface CameraMove {
  center: GeoPoint<number>;
  /** The part of the map that no sheet covers. */
  region: MapRegion;
  zoom: number;
  /** False if the app has moved the camera. */
  byGesture: boolean;
  /** The camera has not moved, but a sheet has uncovered more of the map. */
  isUncovered?: boolean;
}

/** An icon on a point of the map. Its shapes are drawn in a square of 24 by 24, like all icons. */
export interface MapMarker {
  key: string;
  point: GeoPoint<number>;
  /** The length of the drawing's sides. */
  size: number;
  /** The part of the drawing that lies on the point, from 0 to 1. */
  anchor: readonly [x: number, y: number];
  /** The drawing's shapes, each over the one before. */
  shapes: readonly { d: string; fill: string; stroke?: string }[];
}

/** Many records, shown as their number. A press zooms in on them, and counts as the user's gesture. */
export interface MapCluster extends GeoPoint<number> {
  count: number;
}

/** A price that can be pressed. */
export interface MapOffer extends GeoPoint<number> {
  key: string;
  title: string;
}

export interface MapPins {
  clusters: readonly MapCluster[];
  offers: readonly MapOffer[];
  /** The pins are drawn again when this changes: on the phone the arrays are new at every render. */
  order: number;
  /** The key of the offer that is drawn as chosen. */
  chosenKey?: string;
}

export interface MapViewProps {
  ref?: Ref<MapCamera>;
  markers?: readonly MapMarker[];
  /** For a pin drawn over the middle of the map: drags end without a glide, and zooming keeps the middle. */
  isAimed?: boolean;
  pins?: MapPins;
  /** How much of the map a sheet covers from below. A pressed cluster moves to the middle of the rest. */
  coveredHeight?: number;
  onOfferPressed?: (key: string) => void;
  /** Called now and then while the camera moves. */
  onCameraMoving?: (move: CameraMove) => void;
  /** The camera has come to rest. */
  onCameraMoved?: (move: CameraMove) => void;
}

export interface CameraEvent {
  nativeEvent: {
    cameraPosition: {
      point: GeoPoint<number>;
      zoom: number;
      reason: 'GESTURES' | 'APPLICATION' | 'UNCOVERED';
      finished: boolean;
    };
    region: MapRegion;
  };
}

export interface ClusterMap<Offer extends MapOffer = MapOffer> {
  /** Removes all clusters and markers. If the marker with this key is added again, it is drawn as chosen. */
  clear(chosenKey?: string): void;
  addClusters(clusters: readonly MapCluster[]): void;
  addOffers(offers: readonly Offer[]): void;
  /** Moves the camera to show the region, centred in the part of the map that no sheet covers. */
  setCenter(region: MapRegion<number | string>, coveredHeight?: number): void;
  /** Answers once, later, with the zoom at which the map shows this region. */
  getVisibleRegion(
    callback: (region: MapRegion & { zoom: number }) => void,
    region: MapRegion<number | string>,
  ): void;
}

export interface ClusterMapViewProps<Offer extends MapOffer> {
  ref?: Ref<ClusterMap<Offer>>;
  height: number;
  coveredHeight?: number;
  onCameraPositionWithRegionChanged?: (event: CameraEvent) => void;
  /** A second press on a marker takes its selection away. */
  onOfferPressed?: (event: { nativeEvent: { offer: Offer; selected: boolean } }) => void;
}
