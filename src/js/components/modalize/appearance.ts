import { BorderRadius, ColorTheme } from '@/theme';

/** The shared look of sheets that are as tall as their content. */
export const ModalizeAppearanceProps = {
  default: {
    overlayStyle: { backgroundColor: ColorTheme.BLACK_0_48 },
    modalStyle: { marginHorizontal: 8, marginBottom: 8, borderRadius: BorderRadius.Default },
    childrenStyle: { padding: 16 },
    handleStyle: { backgroundColor: ColorTheme.TRANSPARENT },
  },
} as const;
