export { AbstractPieChartController, type AggregateRow } from './AbstractPieChartController';
export { toPieChartModalize } from './toPieChartModalize';
