import { application } from '@/eav/applications';
import { insertStatusBanner, resultBanners } from '@/eav/cards/banners';
import type { CardDetailStoreProps } from '@/eav/cards/source';
import { BlocksOfFieldsStore, type FormGeneratorConfig } from '@/eav/forms';
import {
  asInformation,
  asNote,
  asRecords,
  asUsers,
  cardBlocks,
  cardFields,
  cardGroup,
  cardOptions,
} from '../cardOptions';
import { orderLawyerAlias } from './constants';

export const OrderLawyerDetailConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks([
    ...cardFields('model', asRecords),
    ...cardFields('note', asNote),
    cardGroup(
      'composition_info',
      'serviceType contract_date executionDate planSuccessDate successDate execution_time',
      { ...asInformation, title: 'Информация', appearanceType: 'text' },
    ),
    cardGroup('composition_asnswerable', 'customer lawyer', { ...asUsers, appearanceType: 'text' }),
  ]),
};

const fromModel = resultBanners({
  order_lawyer_success: {
    label: 'Документы готовы',
    description: 'Их можно скачать в разделе «Файлы»',
    opens: 'DOCS',
  },
  order_lawyer_fail: {
    label: 'Заказ снят',
    description: 'Причину можно посмотреть в «Комменатриях»',
    opens: 'COMMENTS',
  },
});

export class OrderLawyerDetailStore extends BlocksOfFieldsStore {
  constructor(props: CardDetailStoreProps) {
    super(props);
    insertStatusBanner(this, fromModel(props));
  }
}

application(orderLawyerAlias, {
  card: { config: OrderLawyerDetailConfig, store: (props) => new OrderLawyerDetailStore(props) },
});
