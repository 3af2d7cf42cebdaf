export { useHeavyPagePlaceholder } from './useHeavyPagePlaceholder';
