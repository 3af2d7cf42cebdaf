'use dom';

import type { DOMProps } from 'expo/dom';
import L from 'leaflet';
import { useEffect, useRef } from 'react';
import { drawMarker } from './drawMarker';
import { mapStyles } from './styles';
import type { CameraMove, MapMarker } from './types';

interface Props {
  tilesUrl: string;
  /** A new `order` moves the map there; the rest alone does not. */
  camera: { lat: number; lon: number; zoom: number; order: number };
  zoomLimits: readonly [min: number, max: number];
  markers: readonly MapMarker[];
  isAimed: boolean;
  onCameraMoved: (move: CameraMove) => Promise<void>;
  dom?: DOMProps;
}

export default function LeafletMap({ camera, markers, ...props }: Props) {
  const place = useRef<HTMLElement>(null);
  const shown = useRef<L.Map>(null);
  const isOurMove = useRef(false);
  const report = useRef(props.onCameraMoved);
  report.current = props.onCameraMoved;

  /** Moves at once, so that whatever else moves the map can only be the user's hand. */
  const move = (change: (map: L.Map) => void) => {
    if (!shown.current) return;
    isOurMove.current = true;
    change(shown.current);
    isOurMove.current = false;
  };

  useEffect(() => {
    const { tilesUrl, isAimed } = props;
    const [minZoom, maxZoom] = props.zoomLimits;
    const zoomAround = isAimed ? 'center' : true;
    const map = L.map(place.current!, {
      attributionControl: false,
      zoomControl: false,
      trackResize: false,
      minZoom,
      maxZoom,
      inertia: !isAimed,
      touchZoom: zoomAround,
      doubleClickZoom: zoomAround,
      scrollWheelZoom: zoomAround,
    });
    shown.current = map;
    L.tileLayer(tilesUrl, { maxZoom }).addTo(map);
    map.on('moveend', () => {
      const { lat, lng } = map.getCenter().wrap();
      void report.current({
        center: { lat, lng },
        zoom: map.getZoom(),
        byGesture: !isOurMove.current,
      });
    });
    const resized = new ResizeObserver(() => move(() => map.invalidateSize({ animate: false })));
    resized.observe(place.current!);
    return () => {
      resized.disconnect();
      shown.current = null;
      map.remove();
    };
  }, []);

  useEffect(() => {
    move((map) => map.setView([camera.lat, camera.lon], camera.zoom, { animate: false }));
  }, [camera.order]);

  useEffect(() => {
    const drawn = markers.map((marker) => drawMarker(marker).addTo(shown.current!));
    return () => {
      for (const marker of drawn) marker.remove();
    };
  }, [markers]);

  return (
    <>
      <style>{mapStyles}</style>
      <section ref={place} aria-label="Карта" style={{ position: 'absolute', inset: 0, zIndex: 0 }} />
    </>
  );
}
