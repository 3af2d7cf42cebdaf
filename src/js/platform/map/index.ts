export { MapView } from './MapView';
export type { CameraMove, MapMarker, MapViewProps } from './types';
