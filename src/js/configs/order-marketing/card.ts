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

export const OrderMarketingDetailConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks([
    cardGroup('composition_info', 'name type_service type_layout price write_off_balance', {
      ...asInformation,
      title: 'Основное',
      appearanceType: 'text',
    }),
    cardGroup(
      'composition_dates',
      'desired_market_at plane_market_at work_market_at order_market_finished_at',
      { ...asInformation, title: 'Информация о датах', appearanceType: 'text' },
    ),
    ...cardFields('marketing_relation', asRecords),
    ...cardFields('om_note', asNote),
    cardGroup('composition_answerable', 'user responsible', {
      ...asUsers,
      appearanceType: 'text',
      member: 'RelationFieldComponent',
    }),
  ]),
};

const fromModel = resultBanners({
  om_completed: {
    label: 'Заказ исполнен',
    description: 'Скачать материалы можно в разделе «Файлы»',
    opens: 'DOCS',
  },
  om_delivery_work: {
    label: 'Заказ сдан на проверку',
    description: 'Проверить материалы можно в разделе «Файлы»',
    opens: 'DOCS',
  },
  om_canceled: {
    label: 'Заказ отменен',
    description: 'Причину можно посмотреть в «Комменатриях»',
    opens: 'COMMENTS',
  },
});

export class OrderMarketingDetailStore extends BlocksOfFieldsStore {
  constructor(props: CardDetailStoreProps) {
    super(props);
    insertStatusBanner(this, fromModel(props));
  }
}

application('order-marketing', {
  card: { config: OrderMarketingDetailConfig, store: (props) => new OrderMarketingDetailStore(props) },
});
