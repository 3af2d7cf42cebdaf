'use dom';

import type { DOMProps } from 'expo/dom';
import L from 'leaflet';
import { useLayoutEffect, useRef } from 'react';
import { drawMarker } from './drawMarker';
import { drawPins } from './drawPins';
import { mapStyles } from './styles';
import type { CameraMove, MapMarker, MapPins } from './types';

interface Props {
  tilesUrl: string;
  /** The map moves there only when `order` has changed. */
  camera: { lat: number; lon: number; zoom: number; order: number };
  zoomLimits: readonly [min: number, max: number];
  markers: readonly MapMarker[];
  isAimed: boolean;
  pins?: MapPins;
  coveredHeight: number;
  onOfferPressed: (key: string) => Promise<void>;
  onCameraMoving?: (move: CameraMove) => Promise<void>;
  onCameraMoved: (move: CameraMove) => Promise<void>;
  dom?: DOMProps;
}

/** The pause between two reports of a camera that is still moving, in milliseconds. */
const REPORT_PAUSE = 100;

const plain = ({ lat, lng }: L.LatLng) => ({ lat, lng });

function cameraOf(map: L.Map, coveredHeight: number) {
  const { x, y } = map.getSize();
  const corners = [L.point(0, y - coveredHeight), L.point(x, 0)] as const;
  const [bottomLeft, topRight] = corners.map((corner) => map.containerPointToLatLng(corner));
  const seen = map.wrapLatLngBounds(L.latLngBounds(bottomLeft!, topRight!));
  return {
    center: plain(map.getCenter().wrap()),
    region: { bottomLeft: plain(seen.getSouthWest()), topRight: plain(seen.getNorthEast()) },
    zoom: map.getZoom(),
  };
}

export default function LeafletMap({ camera, markers, pins, ...props }: Props) {
  const place = useRef<HTMLElement>(null);
  const shown = useRef<L.Map>(null);
  const isOurMove = useRef(false);
  const drawnPins = useRef<ReturnType<typeof drawPins>>(undefined);
  const events = useRef(props);
  events.current = props;

  /** Moves without animation, so that any other movement is the user's gesture. */
  const move = (change: (map: L.Map) => void) => {
    if (!shown.current) return;
    isOurMove.current = true;
    change(shown.current);
    isOurMove.current = false;
  };

  // Layout effects, so that new pins are painted with the frame that brings them.
  useLayoutEffect(() => {
    const { tilesUrl, isAimed } = props;
    const [minZoom, maxZoom] = props.zoomLimits;
    const zoomAround = isAimed ? 'center' : true;
    const map = L.map(place.current!, {
      attributionControl: false,
      zoomControl: false,
      trackResize: false,
      minZoom,
      maxZoom,
      // Markers are drawn on one copy of the world only.
      worldCopyJump: true,
      inertia: !isAimed,
      touchZoom: zoomAround,
      doubleClickZoom: zoomAround,
      scrollWheelZoom: zoomAround,
    });
    shown.current = map;
    L.tileLayer(tilesUrl, { maxZoom }).addTo(map);
    const cameraNow = (): CameraMove => ({
      ...cameraOf(map, events.current.coveredHeight),
      byGesture: !isOurMove.current,
    });
    let reportedAt = 0;
    map.on('move', () => {
      if (Date.now() - reportedAt < REPORT_PAUSE) return;
      reportedAt = Date.now();
      void events.current.onCameraMoving?.(cameraNow());
    });
    map.on('moveend', () => void events.current.onCameraMoved(cameraNow()));
    const resized = new ResizeObserver(() => move(() => map.invalidateSize({ animate: false })));
    resized.observe(place.current!);
    return () => {
      resized.disconnect();
      shown.current = null;
      map.remove();
    };
  }, []);

  const { coveredHeight } = props;
  const covered = useRef(coveredHeight);
  useLayoutEffect(() => {
    const isUncovered = coveredHeight < covered.current;
    covered.current = coveredHeight;
    if (isUncovered)
      void props.onCameraMoved({ ...cameraOf(shown.current!, coveredHeight), byGesture: false, isUncovered });
  }, [coveredHeight]);

  useLayoutEffect(() => {
    move((map) => map.setView([camera.lat, camera.lon], camera.zoom, { animate: false }));
  }, [camera.order]);

  useLayoutEffect(() => {
    const drawn = markers.map((marker) => drawMarker(marker).addTo(shown.current!));
    return () => {
      for (const marker of drawn) marker.remove();
    };
  }, [markers]);

  useLayoutEffect(() => {
    drawnPins.current =
      pins &&
      drawPins(shown.current!, pins, {
        onOfferPressed: (key) => void events.current.onOfferPressed(key),
        coveredHeight: () => events.current.coveredHeight,
      });
    return drawnPins.current?.remove;
  }, [pins?.order]);

  useLayoutEffect(() => drawnPins.current?.choose(pins?.chosenKey), [pins?.order, pins?.chosenKey]);

  return (
    <>
      <style>{mapStyles}</style>
      <section ref={place} aria-label="Карта" style={{ position: 'absolute', inset: 0, zIndex: 0 }} />
    </>
  );
}
