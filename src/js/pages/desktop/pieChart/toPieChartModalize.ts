import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import { Alpha } from '@/services/sheets';
import type { AbstractPieChartController } from './AbstractPieChartController';

export interface PieChartInputs {
  /** Shared with the opener, so that data loaded in one place is there in the other, too. */
  pieControllers: readonly { tabTitle: string; controller: AbstractPieChartController }[];
  /** The index of the tab that is open at first. */
  currentController?: number | string;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    PieChartModalize: PieChartInputs;
  }
}

export const toPieChartModalize = (passProps: PieChartInputs) =>
  NavigationService.showModal({
    name: MODALIZE_NAVIGATION_COMPONENTS.PieChartModalize.name,
    passProps,
    options: Alpha,
  });
