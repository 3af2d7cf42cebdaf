/*
 * Shows a caller's section list in a sheet with a title and a close button. The list's props pass
 * through nearly untouched; this component adds separators and gives each row a way to close the
 * sheet. The header, the sheet and the rows all share one `closeModalize`.
 */
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { BottomSheetWrapper, SheetSectionList, useMyModalize } from '@/components/modalize';
import type { AnySectionListProps, SheetTitle } from '@/services/sheets';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';

interface Props {
  title: SheetTitle;
  /** `renderItem` also gets `closeModalize`. A row must call it before it opens a screen. */
  listProps: AnySectionListProps;
}

/**
 * Defined at module level, so its identity is stable and the separators aren't remounted on each
 * render.
 */
const Gap = () => <View style={styles.gap} />;

/** Any list in sections under a title. */
export default function BottomSheetUniversalSectionListModalize({ title, listProps }: Props) {
  const { closeModalize } = useMyModalize();
  // `style` and `renderItem` are taken out because they are combined with the sheet's own. The
  // rest is spread after the default separators, so a caller can replace those. A list without
  // `renderItem` keeps it undefined and gets no wrapper.
  const { renderItem, style, ...list } = listProps;
  return (
    <BottomSheetWrapper
      handleComponent={null}
      paddingTopWhenFullScreen={16}
      onClose={closeModalize}
      HeaderComponent={
        <View style={styles.header}>
          <Text {...screenHeading} style={[styles.title, title.style]}>
            {title.text}
          </Text>
          <AppearancePressable
            stateAppearancesType="icon"
            Icon={{ name: 'Close', props: { width: 24, height: 24, Stroke: ColorTheme.BLACK } }}
            onPress={closeModalize}
          />
        </View>
      }
    >
      <SheetSectionList
        ItemSeparatorComponent={Gap}
        SectionSeparatorComponent={Gap}
        {...list}
        style={[styles.list, style]}
        renderItem={renderItem && ((row) => renderItem({ ...row, closeModalize } as typeof row))}
      />
    </BottomSheetWrapper>
  );
}

/**
 * The same gap stands between rows and around the rows of a section, as it serves as both the item
 * and the section separator.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 12, padding: 16 },
  title: {
    ...GlobalStyles.TextWrapper,
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.BLACK,
  },
  list: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  gap: { height: DEFAULT_SPACING * 2 },
});
