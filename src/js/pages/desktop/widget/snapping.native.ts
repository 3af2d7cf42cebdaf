import type { snapping as Declared } from './snapping';

export const snapping: typeof Declared = ({ step }) => ({
  list: { decelerationRate: 0.75, ...(step === 'full' ? { pagingEnabled: true } : { snapToInterval: step }) },
});
