import type { Ref } from 'react';
import type { GeoPoint, MapCamera } from '@/utils/geo';

/** The camera has come to rest. */
export interface CameraMove {
  center: GeoPoint<number>;
  zoom: number;
  /** False when it was the app that moved it. */
  byGesture: boolean;
}

/** A drawing that stands on a point of the map, on a ground of 24 by 24 as icons are. */
export interface MapMarker {
  key: string;
  point: GeoPoint<number>;
  /** Of its sides. */
  size: number;
  /** The part of the drawing that lies on the point, from 0 to 1. */
  anchor: readonly [x: number, y: number];
  /** Each over the one before. */
  shapes: readonly { d: string; fill: string; stroke?: string }[];
}

export interface MapViewProps {
  ref?: Ref<MapCamera>;
  markers?: readonly MapMarker[];
  /**
   * Something outside the map stands over its middle: the map stops where the finger leaves it, and a zoom keeps what
   * lies in the middle.
   */
  isAimed?: boolean;
  onCameraMoved?: (move: CameraMove) => void;
}
