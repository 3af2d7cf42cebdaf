import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import { BID_ALIAS } from '@/configs/bid';
import { useEavNavigation } from '@/eav/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { WidgetBorderRadius } from '../../widget';
import { EPrefiltersKey, MY_BID_WIDGET_COLOR_MAP, MY_BID_WIDGET_TEXT_MAP } from './buckets';
import type { MyBidWidgetItemModel } from './MyBidWidgetItemModel';

interface Props {
  model: MyBidWidgetItemModel;
}

export const MyBidWidgetItem = ({ model }: Props) => (
  <View role="group" aria-label={model.title} style={styles.card}>
    <View style={[styles.strip, { backgroundColor: MY_BID_WIDGET_COLOR_MAP[model.type] }]}>
      <Text style={styles.title}>{model.title}</Text>
    </View>
    <View style={styles.row}>
      <MyBidWidgetItemBox model={model} prefiltersKey={EPrefiltersKey.BUYERS} />
      {model.buyersCount > 0 && model.sellersCount > 0 && <View style={styles.line} />}
      <MyBidWidgetItemBox model={model} prefiltersKey={EPrefiltersKey.SELLERS} />
    </View>
  </View>
);

function MyBidWidgetItemBox({ model, prefiltersKey }: Props & { prefiltersKey: EPrefiltersKey }) {
  const { toEavList } = useEavNavigation();
  const count = prefiltersKey === EPrefiltersKey.BUYERS ? model.buyersCount : model.sellersCount;
  const label = MY_BID_WIDGET_TEXT_MAP[prefiltersKey];
  if (!count) return null;
  return (
    <AppearancePressable
      stateAppearancesType="default"
      event={model.analytic_event}
      hitSlop={0}
      style={styles.box}
      onPress={() =>
        toEavList({ app: BID_ALIAS, passProps: { currentFilter: model.listFilter(prefiltersKey) } })
      }
    >
      <Text style={styles.heard}>{model.title}</Text>
      <Text style={styles.count}>{count}</Text>
      <Text style={styles.label}>{label}</Text>
    </AppearancePressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: WidgetBorderRadius, overflow: 'hidden', backgroundColor: ColorTheme.WHITE },
  strip: { height: 28, paddingTop: 6, alignItems: 'center' },
  title: { ...Typography.button.s, color: ColorTheme.WHITE },
  row: { flexDirection: 'row' },
  line: { width: 1, backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY },
  box: { width: 95, height: 72, flexDirection: 'column', justifyContent: 'center' },
  count: { ...FontStylesInter.Bold, ...FontSizeStyles['24_28'], color: ColorTheme.BLACK },
  // For screen readers: users who move from button to button do not hear the title above.
  heard: { position: 'absolute', color: ColorTheme.TRANSPARENT },
  label: { ...Typography.label.m, color: ColorTheme.GREY },
});
