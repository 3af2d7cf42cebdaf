import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import type { ObjectRealtyModel, PriceChange } from '@/configs/object-realty';
import { ObjectRealtyPriceIcon } from '@/configs/object-realty/cells';
import { toFlashListModalize } from '@/services/sheets';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles, Typography } from '@/theme';
import { LaravelDate } from '@/utils/dates';
import { generateMoneyFormatter } from '@/utils/moneyFormatter';

const Row = ({ title, value, children }: { title: string; value: string; children: ReactNode }) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    <View style={GlobalStyles.CenterRow}>
      <Text style={styles.value}>{value}</Text>
      {children}
    </View>
  </View>
);

interface Commission {
  title: string;
  value: string;
  percent: string;
}

export const ObjectRealtyComissionItem = ({ item }: { item: Commission }) => (
  <Row title={item.title} value={item.value}>
    <Text style={styles.aside}>{item.percent}</Text>
  </Row>
);

export function ObjectRealtyHistoryItem({ item, currency }: { item: PriceChange; currency?: string }) {
  const money = generateMoneyFormatter(currency);
  const date =
    typeof item.date === 'string' ? LaravelDate.fromLaravelDatetime(item.date) : new LaravelDate(item.date);
  const current = Number.parseFloat(String(item.current));
  const difference = current - Number.parseFloat(String(item.old));
  return (
    <Row title={date.format('DATE')} value={Number.isNaN(current) ? '—' : money(current)}>
      {!Number.isNaN(difference) && (
        <>
          <Text style={[styles.aside, difference > 0 ? styles.rise : styles.fall]}>{money(difference)}</Text>
          <ObjectRealtyPriceIcon price={difference} />
        </>
      )}
    </Row>
  );
}

const Gap = () => <View style={styles.gap} />;

function showRows<Item>(data: readonly Item[], draw: (item: Item) => ReactElement) {
  void toFlashListModalize({
    listProps: {
      sections: [{ key: '0', data }],
      renderItem: ({ item }) => draw(item),
      ItemSeparatorComponent: Gap,
    },
  });
}

export const useCommissionModalize = (model: ObjectRealtyModel) => ({
  toCommissionModalize() {
    const rows: Commission[] = [
      { title: 'Комиссия общая', value: model.commission, percent: model.commission_percent },
      { title: 'Комиссия партнеру', value: model.commission_partner, percent: model.commission_partner_per },
    ];
    showRows(rows, (item) => <ObjectRealtyComissionItem item={item} />);
  },
});

export const usePriceHistoryModalize = ({ priceChanges, currency }: ObjectRealtyModel) => ({
  toPriceHistoryModalize() {
    if (priceChanges.length === 0) return;
    showRows(priceChanges, (item) => <ObjectRealtyHistoryItem item={item} currency={currency} />);
  },
});

const styles = StyleSheet.create({
  gap: { height: 20 },
  title: { ...Typography.label.xl, color: ColorTheme.BLACK },
  value: { ...GlobalStyles.TextWrapper, ...Typography.paragraph.m, color: ColorTheme.BLACK },
  aside: { ...FontStylesInter.Regular, ...FontSizeStyles['14_24'], color: Color.text.secondary },
  rise: { color: ColorTheme.Red_600P },
  fall: { color: ColorTheme.Green_600 },
});
