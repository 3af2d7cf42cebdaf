import { ColorTheme } from '@/theme';

/** Sheets without any button show that they can be dragged away. */
export const seenHandle = { backgroundColor: ColorTheme.LIGHT_GREY };
