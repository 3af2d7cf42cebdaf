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
  // A finger on it scrolls the list that lies below.
  passing: { pointerEvents: 'box-none' },
  topRow: {
    // The expanded block goes under it.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: DEFAULT_SPACING * 4,
    paddingHorizontal: PAGE_MARGIN,
  },
  // It takes what the buttons leave, up to the first one's touch area.
  compact: { flex: 1, marginRight: -DEFAULT_SPACING * 3, height: TOP_ROW_HEIGHT, justifyContent: 'center' },
  unreadable: { opacity: 0 },
  compactTitle: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.WHITE },
  subtitle: { ...FontStylesInter.Regular, ...FontSizeStyles['11_16'], color: ColorTheme.WHITE },
  rightButtons: { flexDirection: 'row', flexShrink: 1 },
  // Many buttons come closer on a narrow phone; none is pushed out. A press in the gap is theirs.
  buttonGap: { width: 20, flexShrink: 1, pointerEvents: 'none' },
  expanded: { paddingBottom: 28 },
  // Around the block's content Android's gradient would take the touches that pass the block.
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
    // Room for what can be touched around the tags.
    paddingVertical: 6,
  },
  status: { backgroundColor: Color.background.primary },
  separator: { height: 1, backgroundColor: ColorTheme.BLACK_0_8 },
});
