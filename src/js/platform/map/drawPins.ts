import L from 'leaflet';
import { numberToPrettyString } from '@/utils/numbers';
import { placePrices, reachOf, stepsToUnfold } from './placePrices';
import { PRICE_FONT, PRICE_PADDING } from './styles';
import type { MapCluster, MapOffer, MapPins } from './types';

/** The map stacks markers by their place on the screen. These offsets lift the chosen one and the dots. */
const LAYER = { price: 0, chosen: 100_000, dot: 200_000 };

/** The button's size follows its text, and its style places it on or above the marker's point. */
function pin({ lat, lng }: MapCluster | MapOffer, className: string, text: string) {
  const button = Object.assign(document.createElement('button'), { className, textContent: text });
  const icon = L.divIcon({ html: button, className: '', iconSize: [0, 0] });
  const marker = L.marker([lat, lng], { icon, keyboard: false, autoPanOnFocus: false });
  // Without this listener a quick second press on the marker would zoom the map.
  marker.on('dblclick', () => {});
  return { button, marker };
}

function drawCluster(cluster: MapCluster) {
  const text = numberToPrettyString(cluster.count);
  const digits = Math.min(String(cluster.count).length, 4);
  const { button, marker } = pin(cluster, `map-cluster map-cluster-${digits}`, text);
  button.setAttribute('aria-label', `Группа: ${text}`);
  return marker;
}

/**
 * Measures prices without the page, which another screen may hide. The widths of single letters are kept,
 * since each measurement takes time.
 */
function ruler() {
  const drawing = document.createElement('canvas').getContext('2d')!;
  drawing.font = PRICE_FONT;
  const widths = new Map<string, number>();
  const widthOf = (letter: string) => {
    const width = widths.get(letter) ?? drawing.measureText(letter).width;
    widths.set(letter, width);
    return width;
  };
  return (price: string) => [...price].reduce((sum, letter) => sum + widthOf(letter), 2 * PRICE_PADDING);
}

interface Events {
  onOfferPressed: (key: string) => void;
  /** How much of the map is covered from below, at the moment. */
  coveredHeight: () => number;
}

/** Puts clusters and price markers on the map. A price without room is a dot until the map is closer. */
export function drawPins(map: L.Map, pins: MapPins, { onOfferPressed, coveredHeight }: Events) {
  const widthOf = ruler();
  const clusters = pins.clusters.map(drawCluster);
  const offers = pins.offers.map((offer) => ({
    ...pin(offer, 'map-offer', offer.title),
    key: offer.key,
    width: widthOf(offer.title),
    x: 0,
    y: 0,
  }));
  const layer = L.layerGroup([...clusters, ...offers.map(({ marker }) => marker)]).addTo(map);

  let chosenKey: string | undefined;
  let dots: typeof offers = [];
  const arrange = () => {
    for (const offer of offers) Object.assign(offer, map.project(offer.marker.getLatLng()));
    const isChosen = ({ key }: (typeof offers)[number]) => key === chosenKey;
    const placed = placePrices(offers, offers.find(isChosen));
    dots = placed.dots;
    for (const offer of offers) offer.button.setAttribute('aria-pressed', String(isChosen(offer)));
    for (const price of placed.prices) {
      price.button.classList.remove('map-dot');
      price.marker.setZIndexOffset(isChosen(price) ? LAYER.chosen : LAYER.price);
    }
    for (const dot of dots) {
      const reach = reachOf(dot, placed);
      dot.button.classList.add('map-dot');
      dot.button.style.setProperty('--reach', `${reach}px`);
      dot.marker.setZIndexOffset(reach > 0 ? LAYER.dot : LAYER.price);
    }
  };

  /** Zooms in, and moves the marker to the middle of the visible part of the map. */
  const comeCloser = (marker: L.Marker, steps: number) => {
    const zoom = Math.min(map.getZoom() + steps, map.getMaxZoom());
    const middle = map.project(marker.getLatLng(), zoom).add([0, coveredHeight() / 2]);
    map.setView(map.unproject(middle, zoom), zoom, { animate: true });
  };
  // One step only: after two, many records of the cluster would lie outside.
  for (const marker of clusters) marker.on('click', () => comeCloser(marker, 1));
  for (const offer of offers) {
    offer.marker.on('click', () => {
      const steps = dots.includes(offer) ? stepsToUnfold(offer, dots) : 0;
      if (steps > 0 && map.getZoom() < map.getMaxZoom()) comeCloser(offer.marker, steps);
      else onOfferPressed(offer.key);
    });
  }

  map.on('zoomend', arrange);
  return {
    remove() {
      map.off('zoomend', arrange);
      layer.remove();
    },
    choose(key: string | undefined) {
      chosenKey = key;
      arrange();
    },
  };
}
