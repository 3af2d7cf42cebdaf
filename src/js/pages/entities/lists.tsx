import { AppraisalFilterConfig } from '@/configs/appraisal/list';
import { CommunicationFilterConfig } from '@/configs/communications/list';
import { ContactFilterConfig } from '@/configs/contact/list';
import { ContractFilterConfig } from '@/configs/contract/list';
import { DealsFilterConfig } from '@/configs/deal/list';
import { EgrnFilterConfig } from '@/configs/egrn/list';
import { ExpertiseFilterConfig } from '@/configs/expertise/list';
import { InsuranceFilterConfig } from '@/configs/insurance/list';
import { ModerationFilterConfig } from '@/configs/moderation/list';
import { MortageLeadFilterConfig } from '@/configs/mortgage-lead/list';
import { OrderDevelopmentModelConfig } from '@/configs/order-development/list';
import { OrderLawyerConfig } from '@/configs/order-lawyer/list';
import { OrderMarketingModelConfig } from '@/configs/order-marketing/list';
import { UserFilterConfig } from '@/configs/user/list';
import { type CellAction, EavActionsComponent } from '@/eav/lists';
import type { EAVFieldsWithValues } from '@/eav/model';
import { PhoneService } from '@/services/device';
import { PLURAL_FORMS } from '@/utils/plural';
import { PhoneEavModelFieldComponent } from './cells/PhoneEavModelFieldComponent';
import { labelled, person, related, text } from './cells/rows';
import { chooseMortgageCreation } from './chooseMortgageCreation';
import { listScreen, modelCells, recordCells } from './listScreen';

export const ModerationPageList = listScreen({
  alias: 'moderation',
  filter: ModerationFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_MODERATION,
  cells: recordCells([text('lead', 1), ...labelled('status_id', 'date_done_plan'), person('agent')], {
    showTitle: false,
  }),
});

// The subtitle of a contact's cell is its main phone.
const contactActions: CellAction[] = [
  { title: 'Позвонить', primary: true, onPress: (model) => PhoneService.callPhone(model.visibleSubtitle) },
  { title: 'Действия', onPress: (model) => PhoneService.showActions({ phone: model.visibleSubtitle }) },
];

export const ContactPageList = listScreen({
  alias: 'contact',
  filter: ContactFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_CONTACTS,
  cells: modelCells([text('note', 3)], <EavActionsComponent actions={contactActions} />),
  creation: 'ContactPageCreation',
});

export const InsurancePageList = listScreen({
  alias: 'insurance',
  filter: InsuranceFilterConfig,
  takes: 'currentFilter',
  pluralForms: PLURAL_FORMS.GENITIVE_INSURANCE,
  cells: recordCells([
    ...labelled('status_id', 'type_insurance', 'date_done_plan', 'insurance_company', 'for_bank'),
    person('author_id'),
  ]),
  creation: 'InsurancePageCreation',
});

export const AppraisalPageList = listScreen({
  alias: 'appraisal',
  filter: AppraisalFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_APPRAISAL,
  cells: recordCells([
    text('address_object', 0),
    ...labelled('status_id', 'desired_due_date'),
    person('client'),
  ]),
  creation: 'AppraisalPageCreation',
});

export const MortageLeadPageList = listScreen({
  alias: 'mortgage-lead',
  filter: MortageLeadFilterConfig,
  takes: 'currentFilter',
  pluralForms: PLURAL_FORMS['GENITIVE_MORTAGE-LEAD'],
  cells: recordCells([...labelled('status_id', 'date_next_contact', 'size_credit'), person('client')]),
  creation: 'MortageLeadPageCreation',
  onCreate: chooseMortgageCreation,
});

export const CommunicationsPageList = listScreen({
  alias: 'communications',
  filter: CommunicationFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_COMMUNICATIONS,
  cells: recordCells([text('type', 0), ...labelled('status_id', 'result'), person('operator')]),
  creation: 'CommunicationsPageCreation',
});

export const ExpertisePageList = listScreen({
  alias: 'expertise',
  filter: ExpertiseFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_EXPERTISE,
  cells: recordCells([...labelled('status_id', 'startWorkDate'), person('agent')]),
  creation: 'ExpertisePageCreation',
});

export const UserPageList = listScreen({
  alias: 'user',
  filter: UserFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_USER,
  cells: modelCells([
    { external_id: 'phone', component: PhoneEavModelFieldComponent },
    ...labelled('email', 'company', 'department'),
  ]),
  creation: 'EavStepCreationPage',
});

export const DealsPageList = listScreen({
  alias: 'deal',
  filter: DealsFilterConfig,
  takes: 'currentFilter',
  pluralForms: PLURAL_FORMS.GENITIVE_DEALS,
  cells: recordCells([
    ...labelled('status_id', 'feePlan', 'feePlanForAgent', 'date_next_contact'),
    person('author_id'),
  ]),
  creation: 'DealsPageCreation',
});

export const ContractPageList = listScreen({
  alias: 'contract',
  filter: ContractFilterConfig,
  takes: 'anyOption',
  pluralForms: PLURAL_FORMS.GENITIVE_CONTRACT,
  cells: recordCells([...labelled('status_id', 'documentType', 'documentName'), person('author_id')]),
  creation: 'ContractPageCreation',
});

const orders = {
  pluralForms: PLURAL_FORMS.GENITIVE_ORDER_DEVELOPMENT,
  creation: 'EavStepCreationPage',
} as const;

const relatedNumber = (field: EAVFieldsWithValues) => `№${field.getMainValue<'relation'>()?.value.id}`;

export const OrderLawyerList = listScreen({
  ...orders,
  alias: 'order-lawyer',
  filter: OrderLawyerConfig,
  takes: 'currentFilter',
  cells: modelCells([related('model', { getSubtitle: relatedNumber })]),
});

export const OrderMarketingModelList = listScreen({
  ...orders,
  alias: 'order-marketing',
  filter: OrderMarketingModelConfig,
  takes: 'currentFilter',
  cells: modelCells([related('marketing_relation')]),
});

export const OrderDevelopmentModelList = listScreen({
  ...orders,
  alias: 'order-development',
  filter: OrderDevelopmentModelConfig,
  cells: modelCells([related('responsible')]),
});

export const EgrnPageList = listScreen({
  ...orders,
  alias: 'egrn',
  filter: EgrnFilterConfig,
  cells: modelCells([related('objectRealty')]),
});
