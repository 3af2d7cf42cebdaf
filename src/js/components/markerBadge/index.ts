export { MarkerBadge } from './MarkerBadge';
