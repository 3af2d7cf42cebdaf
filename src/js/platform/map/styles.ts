/**
 * What the map library needs of its own style sheet for tiles and markers. The whole of it would be loaded with the
 * first page.
 */
export const mapStyles = `
.leaflet-container { overflow: hidden; background: #f1eee6; -webkit-tap-highlight-color: transparent }
.leaflet-container.leaflet-touch-zoom { touch-action: pan-x pan-y }
.leaflet-container.leaflet-touch-drag { touch-action: pinch-zoom }
.leaflet-container.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none }
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon { position: absolute; left: 0; top: 0 }
.leaflet-pane { z-index: 400 }
.leaflet-tile-pane { z-index: 200 }
.leaflet-marker-pane { z-index: 600 }
.leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none }
.leaflet-tile { visibility: hidden; max-width: none; pointer-events: none }
.leaflet-tile-loaded { visibility: inherit }
.leaflet-marker-icon { pointer-events: none }
.leaflet-marker-icon.leaflet-interactive { pointer-events: auto; cursor: pointer }
.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); will-change: transform }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none }
.leaflet-grab { cursor: grab }
.leaflet-dragging .leaflet-grab { cursor: grabbing }
`;
