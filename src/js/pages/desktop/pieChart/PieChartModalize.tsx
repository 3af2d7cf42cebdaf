import { observer } from 'mobx-react-lite';
import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { Text } from '@/base/text';
import { ChartPieWithInnerContent } from '@/components/charts';
import { ChipsTab } from '@/components/chips';
import { type BottomSheetHandle, BottomSheetWrapper, SheetFlatList } from '@/components/modalize';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import type { Slice } from './AbstractPieChartController';
import {
  PIE_CHART_LINE_WIDTH,
  PIE_CHART_WIDTH_HEIGHT,
  PieChartModalizeSkeleton,
} from './PieChartModalizeSkeleton';
import type { PieChartInputs } from './toPieChartModalize';

/** Charts in tabs, each with a list of its slices. A press on a slice opens its records. */
export default observer(function PieChartModalize(props: ScreenProps & PieChartInputs) {
  const { pieControllers, componentId } = props;
  const [controllerId, setControllerId] = useState(Number(props.currentController ?? 0));
  const { controller } = pieControllers[controllerId]!;
  const tabs = useMemo(
    () => pieControllers.map(({ tabTitle }, key) => ({ key, title: tabTitle })),
    [pieControllers],
  );
  const sheet = useRef<BottomSheetHandle>(null);
  const afterClosing = useRef<() => void>(undefined);

  const { hasError, subtitle } = controller;
  useEffect(() => void controller.loadOnce(), [controller]);
  useEffect(() => {
    if (hasError) sheet.current?.close();
  }, [controller, hasError]);

  const onPressSlice = useCallback(
    (id: string | undefined) => {
      if (sheet.current?.leaving) return;
      afterClosing.current = () => controller.onPressData(id);
      sheet.current?.close();
    },
    [controller],
  );
  const onClose = async () => {
    await NavigationService.dismissModal(componentId).catch(() => {});
    afterClosing.current?.();
  };

  return (
    <BottomSheetWrapper ref={sheet} onClose={onClose}>
      <ChipsTab
        tabs={tabs}
        selectedTab={controllerId}
        contentInset={16}
        onSelectTab={({ key }) => setControllerId(key)}
      />
      {controller.initData ? (
        <>
          <ChartPieWithInnerContent
            data={controller.pieChartData}
            size={PIE_CHART_WIDTH_HEIGHT}
            lineWidth={PIE_CHART_LINE_WIDTH}
            title={{ text: controller.totalText, style: styles.total }}
            subTitle={subtitle ? { text: subtitle, style: styles.subtitle } : undefined}
            containerStyle={styles.ring}
            onPressData={onPressSlice}
          />
          <SheetFlatList
            data={controller.listData}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <RenderPieChartModalizeItem
                item={item}
                valueText={`${controller.formatValue(item.value)} ${controller.postfixSymbol}`.trim()}
                onPressItem={onPressSlice}
              />
            )}
          />
        </>
      ) : (
        <PieChartModalizeSkeleton />
      )}
    </BottomSheetWrapper>
  );
});

interface ItemProps {
  item: Slice;
  valueText: string;
  onPressItem: (id: string) => void;
}

const RenderPieChartModalizeItem = memo(function RenderPieChartModalizeItem({
  item,
  valueText,
  onPressItem,
}: ItemProps) {
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      state="focused"
      style={styles.row}
      Left={<View style={[styles.marker, { backgroundColor: item.color }]} />}
      Text={{ title: item.label, style: styles.label, props: { numberOfLines: 1 } }}
      Right={<Text style={styles.value}>{valueText}</Text>}
      onPress={() => onPressItem(item.id)}
    />
  );
});

const rowText = { ...FontStylesInter.Medium, ...FontSizeStyles['14_24'] };

const styles = StyleSheet.create({
  ring: { alignSelf: 'center', marginTop: 24, marginBottom: 28 },
  total: { ...Typography.title.m, color: ColorTheme.BLACK },
  subtitle: { ...Typography.label.l, color: Color.text.secondary },
  row: { minHeight: 0, paddingVertical: 4, paddingHorizontal: 16, columnGap: 8 },
  marker: { width: 8, height: 8, borderRadius: 4 },
  label: { ...rowText, color: Color.text.secondary },
  value: { ...rowText, flexShrink: 0, color: ColorTheme.BLACK },
});
