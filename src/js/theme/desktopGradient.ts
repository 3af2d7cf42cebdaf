import { ColorTheme } from './colorTheme';

export const FIRST_DESKTOP_GRADIENT_COLOR = 'rgba(33, 94, 206, 1)';

/** The desktop's header from top to bottom; blue statuses have it too. */
export const DESKTOP_GRADIENT = [
  FIRST_DESKTOP_GRADIENT_COLOR,
  'rgba(29, 130, 245, 1)',
  'rgba(19, 144, 255, 1)',
  'rgba(94, 177, 255, 1)',
  ColorTheme.EXTRA_LIGHT_GREY,
] as const;
