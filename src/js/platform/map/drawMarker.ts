import L from 'leaflet';
import type { MapMarker } from './types';

const SVG = 'http://www.w3.org/2000/svg';

function element(name: string, attributes: Record<string, string | number | undefined>) {
  const made = document.createElementNS(SVG, name);
  for (const [key, value] of Object.entries(attributes)) {
    if (value !== undefined) made.setAttribute(key, String(value));
  }
  return made;
}

export function drawMarker({ point, size, anchor: [x, y], shapes }: MapMarker): L.Marker {
  const drawing = element('svg', { viewBox: '0 0 24 24', width: size, height: size, overflow: 'visible' });
  for (const { d, fill, stroke } of shapes) {
    drawing.append(element('path', { d, fill, stroke, 'fill-rule': 'evenodd', 'stroke-width': 1.75 }));
  }
  const icon = L.divIcon({
    // The library's type only knows the elements of a page, but any will do.
    html: drawing as Element as HTMLElement,
    className: '',
    iconSize: [size, size],
    iconAnchor: [size * x, size * y],
  });
  return L.marker([point.lat, point.lng], { icon, interactive: false, keyboard: false });
}
