import type { PageCreationInputs } from '@/eav/navigation';
import { registerScreens, type ScreenComponent, type ScreenName } from '@/services/navigation';

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs extends Record<keyof typeof import('./creations'), PageCreationInputs> {}
}

/** The screens of a table share one script, since each has only a few lines. */
function registerTable<Name extends ScreenName>(
  load: () => Promise<{ [N in NoInfer<Name>]: ScreenComponent<N> }>,
  names: Name[],
) {
  for (const name of names) registerScreens({ [name]: async () => ({ default: (await load())[name] }) });
}

registerTable(
  () => import('./lists'),
  [
    'AppraisalPageList',
    'CommunicationsPageList',
    'ContactPageList',
    'ContractPageList',
    'DealsPageList',
    'EgrnPageList',
    'ExpertisePageList',
    'InsurancePageList',
    'ModerationPageList',
    'MortageLeadPageList',
    'OrderDevelopmentModelList',
    'OrderLawyerList',
    'OrderMarketingModelList',
    'UserPageList',
  ],
);

registerTable(
  () => import('./cards'),
  [
    'AppraisalModelDetail',
    'CommunicationsModelDetail',
    'ContractModelDetail',
    'DealsModelDetail',
    'InsuranceModelDetail',
    'ModerationModelDetail',
    'MortageLeadModelDetail',
    'OrderDevelopmentModelDetail',
  ],
);

registerTable(
  () => import('./creations'),
  [
    'AppraisalPageCreation',
    'CommunicationsPageCreation',
    'ContactPageCreation',
    'ContractPageCreation',
    'DealsPageCreation',
    'ExpertisePageCreation',
    'InsurancePageCreation',
    'MortageLeadPageCreation',
    'NewsPageCreation',
    'OrderDevelopmentModelCreation',
  ],
);
