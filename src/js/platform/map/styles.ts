import { ColorTheme, Fonts } from '@/theme';

const { BLACK, BLACK_0_32, BLUE_0_16, BLUE_700, WHITE } = ColorTheme;

export const PRICE_FONT = `600 12px ${Fonts.Inter.SemiBold}, sans-serif`;
export const PRICE_PADDING = 8;

/** On the phone the map is a page of its own, without the app's fonts. */
const pinStyles = `
.map-cluster, .map-offer { position: absolute; margin: 0; white-space: nowrap; cursor: pointer; font: ${PRICE_FONT}; line-height: 16px; font-synthesis: none }
.map-cluster::before, .map-offer::before { content: ''; position: absolute; inset: -8px }
.map-cluster { display: flex; align-items: center; justify-content: center; width: 48px; height: 48px; padding: 0; transform: translate(-50%, -50%); border: 2px solid ${WHITE}; border-radius: 50%; box-shadow: 0 0 0 4px ${BLUE_0_16}; background: ${BLUE_700}; color: ${WHITE}; font-size: 14px }
.map-cluster-1 { width: 32px; height: 32px }
.map-cluster-2 { width: 40px; height: 40px }
.map-cluster-4 { font-size: 12px }
.map-offer { bottom: 6px; height: 28px; padding: 0 ${PRICE_PADDING}px; transform: translateX(-50%); border: 0; border-radius: 8px; box-shadow: 0 1px 2px ${BLACK_0_32}; background: ${WHITE}; color: ${BLACK} }
.map-offer::after { content: ''; position: absolute; top: 100%; left: calc(50% - 6px); border: 6px solid transparent; border-bottom: 0; border-top-color: ${WHITE} }
.map-offer[aria-pressed=true] { background: ${BLUE_700}; color: ${WHITE} }
.map-offer[aria-pressed=true]::after { border-top-color: ${BLUE_700} }
.map-dot { bottom: -6px; width: 12px; height: 12px; padding: 0; border: 2px solid ${WHITE}; border-radius: 50%; box-shadow: 0 0 0 4px ${BLUE_0_16}; background: ${BLUE_700}; font-size: 0 }
.map-dot::before { inset: calc(4px - var(--reach)) }
.map-dot::after { display: none }
`;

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
${pinStyles}`;
