export { ChartPieWithInnerContent } from './ChartPieWithInnerContent';
export { LinePieWithTooltip } from './LinePieWithTooltip';
export type { ChartPoint, PieDatum } from './types';
