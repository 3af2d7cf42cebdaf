import { AppraisalCreationConfig } from '@/configs/appraisal/AppraisalCreationConfig';
import { CommunicationsCreationConfig } from '@/configs/communications/CommunicationsCreationConfig';
import { ContactCreationConfig } from '@/configs/contact/ContactCreationConfig';
import { contractCreation } from '@/configs/contract/creation';
import { dealCreation } from '@/configs/deal/creation';
import { ExpertiseCreationConfig } from '@/configs/expertise/ExpertiseCreationConfig';
import { InsuranceCreationConfig } from '@/configs/insurance/InsuranceCreationConfig';
import { MortageLeadCreationConfig } from '@/configs/mortgage-lead/MortageLeadCreationConfig';
import { NewsCreationConfig } from '@/configs/news/NewsCreationConfig';
import { OrderDevelopmentCreationConfig } from '@/configs/order-development/OrderDevelopmentCreationConfig';
import { popIfShown } from '@/eav/navigation';
import { creationScreen } from './creationScreen';

export const DealsPageCreation = creationScreen({ ...dealCreation, title: 'Создать сделку' });

export const ContractPageCreation = creationScreen({
  ...contractCreation,
  title: 'Создать документ',
  // Several documents may be created, so no card is opened.
  onSuccess: ({ componentId }) => void popIfShown(componentId),
});

export const InsurancePageCreation = creationScreen({
  title: 'Создать страховку',
  formGeneratorConfig: InsuranceCreationConfig,
  layout: 'wrapper',
});

export const AppraisalPageCreation = creationScreen({
  title: 'Создать оценку',
  formGeneratorConfig: AppraisalCreationConfig,
});

export const MortageLeadPageCreation = creationScreen({
  title: 'Создать заявку на ипотеку',
  formGeneratorConfig: MortageLeadCreationConfig,
});

export const CommunicationsPageCreation = creationScreen({
  title: 'Создать коммуникацию',
  formGeneratorConfig: CommunicationsCreationConfig,
});

export const NewsPageCreation = creationScreen({
  title: 'Создать новость',
  formGeneratorConfig: NewsCreationConfig,
});

export const ExpertisePageCreation = creationScreen({
  title: 'Создать экспертизу',
  formGeneratorConfig: ExpertiseCreationConfig,
});

// The lists of these two use a creation by steps. Only the catalogue opens these forms.

export const ContactPageCreation = creationScreen({
  title: 'Создать контакт',
  formGeneratorConfig: ContactCreationConfig,
  layout: 'wrapper',
});

export const OrderDevelopmentModelCreation = creationScreen({
  title: 'Создать заказ в разработку',
  formGeneratorConfig: OrderDevelopmentCreationConfig,
});
