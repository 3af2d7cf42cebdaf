import { StyleSheet } from 'react-native';
import {
  BorderRadius,
  Color,
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
} from '@/theme';
import { TOP_ROW_HEIGHT } from './useTabBarAnimation';

const PAGE_MARGIN = DEFAULT_SPACING * 4;

export const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999, pointerEvents: 'box-none' },
  // Lets touches through to the list beneath.
  passing: { pointerEvents: 'box-none' },
  topRow: {
    // The expanded block slides under this row.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: DEFAULT_SPACING * 4,
    paddingHorizontal: PAGE_MARGIN,
  },
  // Takes the width that the buttons leave, up to the touch area of the first one.
  compact: { flex: 1, marginRight: -DEFAULT_SPACING * 3, height: TOP_ROW_HEIGHT, justifyContent: 'center' },
  unreadable: { opacity: 0 },
  compactTitle: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.WHITE },
  subtitle: { ...FontStylesInter.Regular, ...FontSizeStyles['11_16'], color: ColorTheme.WHITE },
  rightButtons: { flexDirection: 'row', flexShrink: 1 },
  // On a narrow phone many buttons move closer together, so that all fit. Touches in the gaps are theirs.
  buttonGap: { width: 20, flexShrink: 1, pointerEvents: 'none' },
  expanded: { paddingBottom: 28 },
  // Behind the content, not around it: on Android it would then take the touches that pass the block.
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  heading: { flexDirection: 'row', columnGap: DEFAULT_SPACING * 3, paddingHorizontal: PAGE_MARGIN },
  marker: {
    alignSelf: 'flex-start',
    marginTop: 2,
    padding: 6,
    borderRadius: BorderRadius.Default,
    backgroundColor: 'rgba(60, 60, 60, 0.16)',
  },
  titles: { ...GlobalStyles.TextWrapper, pointerEvents: 'none' },
  title: { ...FontStylesInter.Bold, ...FontSizeStyles['28_36'], color: ColorTheme.WHITE },
  tags: { marginTop: DEFAULT_SPACING * 2 },
  tagsContent: {
    columnGap: DEFAULT_SPACING * 2,
    paddingHorizontal: PAGE_MARGIN,
    // Space for the touch areas around the tags.
    paddingVertical: 6,
  },
  status: { backgroundColor: Color.background.primary },
  separator: { height: 1, backgroundColor: ColorTheme.BLACK_0_8 },
});
