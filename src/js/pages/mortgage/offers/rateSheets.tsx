import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import { toBottomSheetUniversalSectionListModalize } from '@/services/sheets';
import { BorderRadius, Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import type { PvDiscount } from '../model';

/** Percentage points in a pill, which is green while they apply. */
export const DiscountBadge = ({ text, counts = true }: { text: string; counts?: boolean }) => (
  <Text style={[styles.badge, !counts && styles.idle]}>{text}</Text>
);

interface DiscountItemProps {
  discountSum: string;
  discountPercent: string;
  /** Whether the row shows a whole rate, not a discount. */
  isRate?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

export const DiscountItemCell = ({ discountSum, discountPercent, isRate, textStyle }: DiscountItemProps) => (
  <View style={styles.row}>
    <Text style={[styles.sum, textStyle]}>{discountSum}</Text>
    <DiscountBadge text={`${isRate ? '' : '-'}${discountPercent}%`} />
  </View>
);

export interface RateSection {
  title: string;
  data: { label: string; rate: string; isRate?: boolean }[];
}

function showRates([first, ...rest]: RateSection[]) {
  void toBottomSheetUniversalSectionListModalize({
    title: { text: first?.title ?? 'Заголовок' },
    listProps: {
      sections: first ? [{ data: first.data }, ...rest] : [],
      style: styles.list,
      keyExtractor: ({ label }) => label,
      renderSectionHeader: ({ section }) =>
        section.title ? <Text style={styles.title}>{section.title}</Text> : null,
      renderItem: ({ item }) => (
        <DiscountItemCell
          discountSum={item.label}
          discountPercent={item.rate}
          isRate={item.isRate}
          textStyle={Typography.paragraph.s}
        />
      ),
    },
  });
}

/** A press on the rate shows how it was calculated. */
export const RateReducedModalWrapper = ({
  sections,
  children,
}: {
  sections: RateSection[];
  children: ReactNode;
}) => (
  <AppearancePressable stateAppearancesType="default" onPress={() => showRates(sections)}>
    {children}
  </AppearancePressable>
);

const Captions = () => (
  <View style={styles.captions}>
    <Text style={styles.caption}>Взнос</Text>
    <Text style={styles.caption}>Скидка</Text>
  </View>
);

function showPvDiscounts(data: readonly PvDiscount[]) {
  void toBottomSheetUniversalSectionListModalize({
    title: { text: 'Скидка при сумме ПВ' },
    listProps: {
      sections: [{ data }],
      style: styles.list,
      renderSectionHeader: Captions,
      renderItem: ({ item }: { item: PvDiscount }) => (
        <DiscountItemCell
          discountSum={String(item.calculated_value_from_total_sum)}
          discountPercent={String(item.rate)}
        />
      ),
    },
  });
}

/** Shown next to the down payment. Lists the sums that lower the rate. */
export const InformerPVDiscountsModal = ({ data }: { data: readonly PvDiscount[] }) => (
  <AppearancePressable
    stateAppearancesType="icon_blue"
    aria-label="Скидка при сумме ПВ"
    Icon={{ name: 'InformationSquare', props: { Stroke: Color.stroke.accent_enabled } }}
    onPress={() => showPvDiscounts(data)}
  />
);

const styles = StyleSheet.create({
  list: { backgroundColor: ColorTheme.WHITE },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    paddingHorizontal: 16,
    paddingTop: 8,
    color: ColorTheme.BLACK,
  },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12, minHeight: 32, paddingHorizontal: 16 },
  sum: { ...Typography.paragraph.m, flex: 1, color: ColorTheme.BLACK },
  badge: {
    ...Typography.label.l,
    flexShrink: 0,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: BorderRadius.Default,
    overflow: 'hidden',
    color: Color.text.success,
    backgroundColor: Color.static_fill.success_24,
  },
  idle: { color: Color.text.secondary, backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY },
  captions: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  caption: { ...Typography.label_light.l, color: Color.text.secondary },
});
