import { analytics } from '@/platform/analytics';

/** Which screens are seen, and by whom. */
export class NavigationAnalyticsService {
  static setUserId({ id }: { id: number }) {
    analytics.setUserId(String(id));
  }

  static setAppearingView({ componentName }: { componentName: string }) {
    analytics.logScreenView(componentName);
  }
}
