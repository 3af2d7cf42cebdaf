import { area, curveMonotoneX } from 'd3-shape';
import { Fragment } from 'react';
import Svg, { Circle, Line, Path, Text } from 'react-native-svg';
import { type LineChartThemeName, lineChartThemes } from './lineChartThemes';
import { CHART_HEIGHT, type LineLayout, MARGINS, type Place } from './lineLayout';

const TIME_AXIS = 30;
const LINE_WIDTH = 3;

export interface LineLook {
  /** Labels the time axis. */
  yTickFormat: (time: number) => string;
  /** Labels the value axis. */
  xTickFormat: (value: number) => string;
  theme?: LineChartThemeName;
}

export function LineDrawing({ layout, ...look }: LineLook & { layout: LineLayout }) {
  const { width, places, ticks, levels, zero } = layout;
  const theme = lineChartThemes[look.theme ?? 'default'];
  const filled = area<Place>(
    ({ x }) => x,
    zero,
    ({ y }) => y,
  ).curve(curveMonotoneX);
  const alone = places.length === 1 && places[0];
  return (
    // Higher than the chart: else the lower half of the line would be cut off at 0.
    <Svg width={width} height={CHART_HEIGHT + LINE_WIDTH}>
      {ticks.map(({ x, time }) => (
        <Fragment key={time}>
          <Line {...theme.grid} x1={x} x2={x} y1={TIME_AXIS} y2={CHART_HEIGHT} />
          <Text {...theme.label} x={x + 20} y={TIME_AXIS - 8} textAnchor="middle">
            {look.yTickFormat(time)}
          </Text>
        </Fragment>
      ))}
      {levels.map(({ y, value }, index) => (
        <Fragment key={index}>
          <Line {...theme.grid} x1={MARGINS.left} x2={width - 8} y1={y} y2={y} />
          <Text {...theme.label} x={width - 8} y={y - 6} textAnchor="end">
            {look.xTickFormat(value)}
          </Text>
        </Fragment>
      ))}
      {alone && <Circle cx={alone.x} cy={alone.y} r={LINE_WIDTH} fill={theme.line} />}
      {places.length > 1 && (
        <>
          <Path d={filled(places) ?? ''} fill={theme.area} />
          <Path
            testID="chart_line"
            d={filled.lineY1()(places) ?? ''}
            fill="none"
            stroke={theme.line}
            strokeWidth={LINE_WIDTH}
            strokeLinecap="round"
          />
        </>
      )}
    </Svg>
  );
}
