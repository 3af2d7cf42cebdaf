import { observer } from 'mobx-react-lite';
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { LinePieWithTooltip } from '@/components/charts';
import { ChipsTab } from '@/components/chips';
import { useWindowSize } from '@/platform/window';
import { ColorTheme } from '@/theme';
import { dayjs } from '@/utils/dates';
import {
  CardPlaceholder,
  DesktopToucheServiceContext,
  ListWidgetWrapper,
  NO_DATA,
  useWidgetLoad,
  WidgetBorderRadius,
  WidgetHorizontalMargin,
  type WidgetProps,
  WidgetsCommonStyles,
} from '../../widget';
import { SHAFT_OPTIONS, ShaftWidgetService, sumText } from './ShaftWidgetService';

export const ShaftWidget = observer(function ShaftWidget({ ref, style }: WidgetProps) {
  const [service] = useState(() => new ShaftWidgetService());
  const { setHasActivatedTouchElements } = use(DesktopToucheServiceContext);
  const { width } = useWindowSize();
  useWidgetLoad(ref, service.loadData);
  if (service.isFirstFetching) return <CardPlaceholder height={365} />;

  const { key, yMomentFormat } = service.currentOption;
  return (
    <ListWidgetWrapper title={service.title} containerStyle={style} contentStyle={styles.card}>
      <LinePieWithTooltip
        service={service}
        width={width - 2 * WidgetHorizontalMargin}
        yTickFormat={(time) => dayjs(time).format(yMomentFormat)}
        xTickFormat={(value) => (value === 0 ? '' : sumText(value))}
        onDebouncedActivated={() => setHasActivatedTouchElements(true)}
        onDebouncedDeactivated={() => setHasActivatedTouchElements(false)}
      >
        {service.hasFailed && (
          <View style={styles.cover}>
            <Text style={styles.failure}>{NO_DATA}</Text>
          </View>
        )}
      </LinePieWithTooltip>
      <ChipsTab
        tabs={SHAFT_OPTIONS}
        selectedTab={key}
        withSelectedIcon
        contentContainerStyle={styles.chips}
        onSelectTab={service.onSelectTab}
      />
      {service.isFetching && (
        <View style={[styles.cover, styles.dimmed]}>
          <Spinner style={styles.spinner} />
        </View>
      )}
    </ListWidgetWrapper>
  );
});

const white = { borderRadius: WidgetBorderRadius, backgroundColor: ColorTheme.WHITE };

const styles = StyleSheet.create({
  card: { ...white, marginHorizontal: WidgetHorizontalMargin },
  chips: { paddingVertical: 16, paddingHorizontal: 16 },
  // Lets touches through, so that another chip can be pressed.
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  dimmed: { borderRadius: WidgetBorderRadius, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  spinner: { ...white, padding: 16 },
  failure: { ...WidgetsCommonStyles.EmptyText, ...white },
});
