import { registerScreens } from '@/services/navigation';

registerScreens({ DesktopsMainPage: () => import('./DesktopsMainPage') }, 'nothing');
registerScreens({
  PieChartModalize: () => import('./pieChart/PieChartModalize'),
  AgentAndAgentShaftRatingWidget: () => import('./rating/AgentAndAgentShaftRatingWidget'),
});
