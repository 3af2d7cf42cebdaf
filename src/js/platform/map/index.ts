export { ClusterMapView } from './ClusterMapView';
export { MapView } from './MapView';
export type { CameraEvent, CameraMove, ClusterMap, MapCluster, MapMarker, MapOffer } from './types';
