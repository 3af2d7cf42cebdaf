import { observer } from 'mobx-react-lite';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { ChartPieWithInnerContent } from '@/components/charts';
import { Skeleton } from '@/components/skeleton';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BorderRadius, Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import {
  DesktopWidgetList,
  ListWidgetWrapper,
  Placeholder,
  periodButton,
  useWidgetLoad,
  WidgetBorderRadius,
  WidgetHorizontalMargin,
  type WidgetProps,
} from '../../widget';
import type { PlanWidgetCounter } from './counters';
import { PlanWidgetService } from './PlanWidgetService';

const ContainerMinSize = 88;

export const PlanWidget = observer(function PlanWidget({ ref, style }: WidgetProps) {
  const [service] = useState(() => new PlanWidgetService(mainUserInfoStore.timezone));
  useWidgetLoad(ref, service.loadData);
  return (
    <ListWidgetWrapper
      title={service.title}
      containerStyle={style}
      rightComponents={[periodButton(service.timeOptionTitle, service.onSelectNewPlanWidgetOption)]}
    >
      {service.fetching ? (
        <PlanWidgetPlaceholder />
      ) : (
        <DesktopWidgetList
          data={service.data}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <PlanWidgetCounterItem item={item} />}
        />
      )}
    </ListWidgetWrapper>
  );
});

const PlanWidgetPlaceholder = () => (
  <Placeholder style={styles.placeholder}>
    {[0, 1, 2, 3].map((key) => (
      <Skeleton key={key} width={115} height={160} borderRadius={WidgetBorderRadius} />
    ))}
  </Placeholder>
);

const PlanWidgetCounterItem = memo(function PlanWidgetCounterItem({ item }: { item: PlanWidgetCounter }) {
  return (
    <View style={styles.card}>
      <ChartPieWithInnerContent
        size={ContainerMinSize}
        data={[
          { y: item.actualValue, color: item.color },
          { y: item.diffValue, color: item.secondaryColor },
        ]}
        title={{ text: `${item.progress} %`, style: styles.percent }}
        containerStyle={styles.ring}
      />
      <Text style={styles.label}>{item.label}</Text>
      <Text style={styles.value}>
        {[item.prettyShortStringValue, item.measure].filter(Boolean).join(' ')}
      </Text>
    </View>
  );
});

const semibold = { ...FontStylesInter.SemiBold, ...FontSizeStyles['10_16'] };

const styles = StyleSheet.create({
  placeholder: {
    flexDirection: 'row',
    columnGap: 16,
    paddingLeft: WidgetHorizontalMargin,
    overflow: 'hidden',
  },
  card: {
    minWidth: ContainerMinSize,
    padding: 16,
    alignItems: 'center',
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
  ring: { alignSelf: 'center' },
  percent: { ...semibold, color: ColorTheme.BLACK },
  label: { ...semibold, marginTop: 8, color: Color.text.secondary },
  value: { ...Typography.label.s, color: ColorTheme.BLACK },
});
