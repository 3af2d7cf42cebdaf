import type { Ref } from 'react';
import type { GeoPoint, MapCamera } from '@/utils/geo';

export interface MapRegion<V = number> {
  bottomLeft: GeoPoint<V>;
  topRight: GeoPoint<V>;
}

/** Where the camera has got to. */
export interface CameraMove {
  center: GeoPoint<number>;
  /** What nothing covers from below. */
  region: MapRegion;
  zoom: number;
  /** False when it was the app that moved it. */
  byGesture: boolean;
  /** It stands where it stood, and more can be seen. */
  isUncovered?: boolean;
}

/** A drawing that stands on a point of the map, on a ground of 24 by 24 as icons are. */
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

/** Many records as their count. A press on it brings them closer, as a gesture would. */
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
  /** A new one draws them again; on the phone the arrays are new at every render. */
  order: number;
  /** The key of the offer that is drawn as chosen. */
  chosenKey?: string;
}

export interface MapViewProps {
  ref?: Ref<MapCamera>;
  markers?: readonly MapMarker[];
  /**
   * Something outside the map is over its middle: the map stops where the finger leaves it, and a zoom keeps what lies
   * in the middle.
   */
  isAimed?: boolean;
  pins?: MapPins;
  /** How much is covered from below. A pressed cluster comes into the middle of the rest. */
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
  /** Takes away every cluster and marker. The marker with this key is drawn as chosen if it comes again. */
  clear(chosenKey?: string): void;
  addClusters(clusters: readonly MapCluster[]): void;
  addOffers(offers: readonly Offer[]): void;
  /** Moves the camera so that the region is shown, its middle in that of the part which nothing covers from below. */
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
