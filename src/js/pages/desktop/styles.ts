import { StyleSheet } from 'react-native';
import { useWindowSize } from '@/platform/window';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

export const DesktopBackgroundColor = ColorTheme.EXTRA_LIGHT_GREY;
export const WidgetBorderRadius = 8;
export const WidgetHorizontalMargin = 16;

export const useNarrowDesktop = () => useWindowSize().width < 360;

export const DesktopsCommonStyles = StyleSheet.create({
  Container: { flex: 1, backgroundColor: DesktopBackgroundColor },
});

export const WidgetsCommonStyles = StyleSheet.create({
  Content: {
    backgroundColor: ColorTheme.WHITE,
    borderRadius: WidgetBorderRadius,
    marginHorizontal: WidgetHorizontalMargin,
    padding: 16,
  },
  /** The look of a widget whose content is a carousel. */
  ListContent: { borderRadius: WidgetBorderRadius },
  ListHeader: { marginHorizontal: WidgetHorizontalMargin, marginBottom: 16 },
  widgetWithSeparator: { marginBottom: 16 },
  /** The room between two widgets that are drawn as one. */
  Separator: { height: 16 },
  ItemSeparatorComponent: { width: 12 },
  EmptyText: { ...FontStylesInter.Regular, ...FontSizeStyles['14_24'], color: ColorTheme.DARK_GREY },
});
