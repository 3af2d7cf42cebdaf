import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { afterInteractions } from '@/platform/interactions';
import { ColorTheme } from '@/theme';

const PlaceHolder = () => <View style={styles.blank} />;

/** Defers heavy content until the screen's opening animation is over. */
export function useHeavyPagePlaceholder() {
  const [preparing, setPreparing] = useState(true);
  useEffect(() => afterInteractions(() => setPreparing(false)), []);
  return { preparing, PlaceHolder };
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: ColorTheme.WHITE } });
