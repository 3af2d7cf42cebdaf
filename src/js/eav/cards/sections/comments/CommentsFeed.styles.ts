import { StyleSheet } from 'react-native';
import { ColorTheme, GlobalStyles } from '@/theme';

export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  list: { flex: 1 },
  turned: GlobalStyles.VerticallyInverted,
  empty: { padding: 16 },
});
