import { AppraisalModelConfig } from '@/configs/appraisal/card';
import { CommunicationsModelConfig } from '@/configs/communications/card';
import { ContractModelBlockFieldsStore } from '@/configs/contract';
import { ContractModelConfig } from '@/configs/contract/card';
import { DealsModelConfig, EditDealsBlockFieldsStore } from '@/configs/deal';
import { InsuranceModelConfig } from '@/configs/insurance/card';
import { ModerationModel } from '@/configs/moderation';
import { ModerationCardDetailStore, ModerationModelConfig } from '@/configs/moderation/card';
import { MortageLeadModelConfig } from '@/configs/mortgage-lead/card';
import { OrderDevelopmentModelDetailConfig } from '@/configs/order-development/card';
import { cardScreen } from './cardScreen';

export const InsuranceModelDetail = cardScreen({ config: InsuranceModelConfig, title: 'Страховка' });

export const AppraisalModelDetail = cardScreen({ config: AppraisalModelConfig, title: 'Оценка' });

export const MortageLeadModelDetail = cardScreen({
  config: MortageLeadModelConfig,
  title: 'Заявка на ипотеку',
});

export const CommunicationsModelDetail = cardScreen({
  config: CommunicationsModelConfig,
  title: 'Коммуникации',
});

export const OrderDevelopmentModelDetail = cardScreen({
  config: OrderDevelopmentModelDetailConfig,
  title: 'Заказ в разработку',
});

/** Opened by links and notifications. The list of moderations opens the generic card. */
export const ModerationModelDetail = cardScreen({
  config: ModerationModelConfig,
  title: 'Модерация',
  parsedModel: (record, initData) => new ModerationModel(record, initData),
  customParseStore: (props) => new ModerationCardDetailStore(props),
});

export const DealsModelDetail = cardScreen({
  config: DealsModelConfig,
  title: 'Сделка',
  customParseStore: (props) => new EditDealsBlockFieldsStore(props),
  blocksOf: (store) => store.dealsBlocks,
});

export const ContractModelDetail = cardScreen({
  config: ContractModelConfig,
  title: 'Документ',
  customParseStore: (props) => new ContractModelBlockFieldsStore(props),
  blocksOf: (store) => store.contractBlocks,
});
