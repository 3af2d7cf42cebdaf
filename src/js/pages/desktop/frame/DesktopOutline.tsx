import { StyleSheet, View } from 'react-native';
import { ColorTheme } from '@/theme';
import { WidgetBorderRadius, WidgetHorizontalMargin } from '../styles';
import { DesktopGradientHeader } from './DesktopGradientHeader';
import { shortcutStyles } from './shortcutStyles';

const SHORTCUTS = [1, 2, 3, 4];
const WIDGET_HEIGHTS = [100, 137, 300];

/** Shown until the script of the widgets is loaded. */
export function DesktopOutline() {
  return (
    <View style={styles.page}>
      <DesktopGradientHeader>
        <View style={shortcutStyles.row}>
          {SHORTCUTS.map((key) => (
            <View key={key} style={shortcutStyles.button}>
              <View style={shortcutStyles.circle} />
            </View>
          ))}
        </View>
      </DesktopGradientHeader>
      {WIDGET_HEIGHTS.map((height) => (
        <View key={height} style={styles.widget}>
          <View style={[styles.shape, styles.title]} />
          <View style={[styles.shape, { height }]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  widget: { marginHorizontal: WidgetHorizontalMargin, marginBottom: 16, rowGap: 16 },
  shape: { borderRadius: WidgetBorderRadius, backgroundColor: ColorTheme.LIGHT_GREY },
  title: { width: 120, height: 24 },
});
