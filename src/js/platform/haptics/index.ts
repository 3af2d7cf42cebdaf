import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

export const haptics = {
  /** A short knock under the finger; where the device has none, nothing happens. */
  mediumImpact(): void {
    impactAsync(ImpactFeedbackStyle.Medium).catch(() => {});
  },
};
