import L from 'leaflet';
import { numberToPrettyString } from '@/utils/numbers';
import type { MapCluster, MapOffer, MapPins } from './types';

/** By how many steps a press on a cluster brings the map closer. */
const CLOSER = 2;
/** Above all other markers, which lie on each other by their place on the screen. */
const ON_TOP = 100_000;

/** The button sizes itself by its text and stands on the marker's point by its style. */
function pin({ lat, lng }: MapCluster | MapOffer, className: string, text: string) {
  const button = Object.assign(document.createElement('button'), { className, textContent: text });
  const icon = L.divIcon({ html: button, className: '', iconSize: [0, 0] });
  const marker = L.marker([lat, lng], { icon, keyboard: false, autoPanOnFocus: false });
  // Unless the marker takes it, a quick second press zooms the map.
  marker.on('dblclick', () => {});
  return { button, marker };
}

function drawCluster(map: L.Map, cluster: MapCluster) {
  const text = numberToPrettyString(cluster.count);
  const digits = Math.min(String(cluster.count).length, 4);
  const { button, marker } = pin(cluster, `map-cluster map-cluster-${digits}`, text);
  button.setAttribute('aria-label', `Группа: ${text}`);
  // The cluster keeps its place: the middle of the map may lie under a sheet.
  return marker.on('click', () => map.setZoomAround(marker.getLatLng(), map.getZoom() + CLOSER));
}

/** Puts clusters and price markers on the map. */
export function drawPins(map: L.Map, { clusters, offers }: MapPins, onOfferPressed: (key: string) => void) {
  const prices = new Map(offers.map((offer) => [offer.key, pin(offer, 'map-offer', offer.title)]));
  const layer = L.layerGroup([
    ...clusters.map((cluster) => drawCluster(map, cluster)),
    ...[...prices].map(([key, { marker }]) => marker.on('click', () => onOfferPressed(key))),
  ]).addTo(map);
  return {
    remove: () => void layer.remove(),
    mark(key: string, isChosen: boolean) {
      const price = prices.get(key);
      price?.button.setAttribute('aria-pressed', String(isChosen));
      price?.marker.setZIndexOffset(isChosen ? ON_TOP : 0);
    },
  };
}
