import { registerScreens } from '@/services/navigation';

registerScreens({ DesktopsMainPage: () => import('./DesktopsMainPage') }, 'nothing');
registerScreens({ AgentAndAgentShaftRatingWidget: () => import('./rating/AgentAndAgentShaftRatingWidget') });
