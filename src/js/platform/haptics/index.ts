import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

export const haptics = {
  /** A short vibration; nothing happens on a device without haptics. */
  mediumImpact(): void {
    impactAsync(ImpactFeedbackStyle.Medium).catch(() => {});
  },
};
