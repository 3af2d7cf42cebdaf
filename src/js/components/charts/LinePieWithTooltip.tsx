import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChartHold, type HoldListeners } from './ChartHold';
import { DefaultChartTooltip } from './DefaultChartTooltip';
import type { LineLook } from './LineDrawing';
import { CHART_HEIGHT, type LineLayout, layOutLine, MARGINS, nearestPlace } from './lineLayout';
import type { ChartPoint } from './types';
import { useDrawings } from './useDrawings';

interface Props extends LineLook, HoldListeners {
  service: { chartData: readonly ChartPoint[]; maxValue: number };
  width: number;
  children?: ReactNode;
}

/** A smooth line of values over time; a touch shows the nearest point. */
export const LinePieWithTooltip = observer(function LinePieWithTooltip(props: Props) {
  const { service, width, children, onDebouncedActivated, onDebouncedDeactivated, ...look } = props;
  const drawings = useDrawings();
  const layout = layOutLine(service.chartData, service.maxValue, width, Date.now());
  return (
    <View style={[styles.chart, { width }]}>
      <View style={styles.untouched}>{drawings && <drawings.LineDrawing layout={layout} {...look} />}</View>
      {children}
      {layout.places.length > 0 && (
        <FingerLayer
          layout={layout}
          onDebouncedActivated={onDebouncedActivated}
          onDebouncedDeactivated={onDebouncedDeactivated}
        />
      )}
    </View>
  );
});

/** A layer of its own, so that moving a finger re-renders nothing else. */
function FingerLayer({ layout, ...listeners }: HoldListeners & { layout: LineLayout }) {
  const [finger, setFinger] = useState<number>();
  const [hold] = useState(() => new ChartHold(listeners));
  const active = finger === undefined ? undefined : nearestPlace(layout.places, finger);
  const activeTime = active?.datum.x;

  useEffect(() => {
    hold.listeners = listeners;
  });
  useEffect(() => (activeTime === undefined ? hold.deactivate() : hold.activate()), [hold, activeTime]);
  useEffect(() => () => hold.dispose(), [hold]);

  const follow = ({ nativeEvent: { locationX } }: GestureResponderEvent) =>
    setFinger(Math.min(Math.max(locationX, MARGINS.left), layout.width - MARGINS.right));
  const lift = () => setFinger(undefined);
  return (
    <View
      testID="chart_touch"
      style={[StyleSheet.absoluteFill, styles.touched]}
      onStartShouldSetResponder={() => true}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={lift}
      onResponderTerminate={lift}
      onResponderTerminationRequest={() => !hold.isHeld}
    >
      <View style={styles.untouched}>
        {active && finger !== undefined && <DefaultChartTooltip {...active} center={{ x: finger }} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { height: CHART_HEIGHT },
  // Touch coordinates are relative to the view under the finger, so the drawing takes no touches.
  untouched: { pointerEvents: 'none' },
  // In a browser, horizontal swipes belong to the chart, and a resting finger selects no text.
  touched: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
});
