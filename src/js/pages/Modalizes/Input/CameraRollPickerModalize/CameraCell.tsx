import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { ColorTheme } from '@/theme';

export const CameraCell = () => (
  <View style={styles.layer}>
    <SvgIcon name="Camera" width={32} height={32} Stroke={ColorTheme.WHITE} />
  </View>
);

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: ColorTheme.BLACK_0_48 },
});
