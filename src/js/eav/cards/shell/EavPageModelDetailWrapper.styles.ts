import { StyleSheet } from 'react-native';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';

export const styles = StyleSheet.create({
  Container: { flex: 1, backgroundColor: ColorTheme.WHITE },
  // The change bar stands on the keyboard: its place is counted from here.
  Page: { flex: 1 },
  BottomTabContainer: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: ColorTheme.WHITE,
    shadowColor: ColorTheme.BLACK_0_12,
    shadowOffset: { width: 0, height: -3 },
    shadowOpacity: 1,
    shadowRadius: 8,
    elevation: 8,
  },
  Separator: { height: DEFAULT_SPACING * 2 },
  blockSeparator: { height: DEFAULT_SPACING * 2, marginHorizontal: 0, marginVertical: DEFAULT_SPACING * 3 },
  mainListContentStyle: { paddingBottom: 250 },
  header: { marginBottom: DEFAULT_SPACING * 3 },
  footer: { marginTop: DEFAULT_SPACING * 3 },
  contentContainer: { paddingHorizontal: DEFAULT_SPACING * 2 },
  NoAccess: { ...GlobalStyles.EmptyText, ...GlobalStyles.AloneTextInPage },
  // Unmeasured, the top bar would lie on the first fields.
  Unmeasured: { opacity: 0 },
});
