import { ColorTheme } from '@/theme';

/** A visible handle, for sheets without any button. */
export const seenHandle = { backgroundColor: ColorTheme.LIGHT_GREY };
