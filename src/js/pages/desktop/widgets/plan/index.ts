export { PlanWidget } from './PlanWidget';
