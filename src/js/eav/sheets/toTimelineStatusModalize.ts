import type { Status } from '@/eav/model';
import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import { Alpha } from '@/services/sheets';

export interface TimelineInputs {
  /** All statuses of the record's application, in their order. */
  statuses: readonly Status[];
  currentStatus?: Status;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    TimelineStatusModalize: TimelineInputs;
  }
}

export function toTimelineStatusModalize(passProps: TimelineInputs): void {
  const { name } = MODALIZE_NAVIGATION_COMPONENTS.TimelineStatusModalize;
  void NavigationService.showModal({ name, passProps, options: Alpha });
}
