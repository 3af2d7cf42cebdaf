import previewDock from '@assets/not_svg_icons/preview_dock.png';
import { Color } from '@/theme';

/** The styles shared by the screens before a session. */
export const GRADIENT = Color.gradient.preview;
export const ICON_COLOR = Color.text.on_color_primary;

export const STATIC_NOT_SVG_ICONS = { preview_dock: previewDock };
