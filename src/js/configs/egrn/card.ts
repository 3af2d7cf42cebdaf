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

export const egrnAlias = 'egrn';

/** Aliases of an order's statuses. */
export enum EgrnStatus {
  egrn_success = 'egrn_success',
  egrn_fail = 'egrn_fail',
  egrn_sent = 'egrn_sent',
  egrn_new = 'egrn_new',
}

export const EgrnDetailConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks([
    ...cardFields('objectRealty', asRecords),
    cardGroup('composition_info', 'type cadastralNumber sentDate successDate', {
      ...asInformation,
      title: 'Основное',
      appearanceType: 'text',
    }),
    ...cardFields('om_note', asNote),
    cardGroup('composition_answerable', 'user responsible', {
      ...asUsers,
      appearanceType: 'text',
      member: 'RelationFieldComponent',
    }),
  ]),
};

const fromEgrnModel = resultBanners({
  [EgrnStatus.egrn_success]: {
    label: 'Заказ исполнен',
    description: 'Скачать выписку ЕГРН можно в разделе «Файлы»',
    opens: 'DOCS',
  },
  [EgrnStatus.egrn_fail]: {
    label: 'Заказ в срыве',
    description: 'Причину можно посмотреть в «Комменатриях»',
    opens: 'COMMENTS',
  },
});

/** An extract may be ordered for an address only. Its card then has no block for the object. */
export class EgrnCardDetailStore extends BlocksOfFieldsStore {
  constructor(props: CardDetailStoreProps) {
    super(props);
    if (!props.model.getField('objectRealty')?.getMainValue()) {
      this.blocks = this.blocks.filter(
        ({ blocks }) => !blocks.forms.some((form) => form.hasExternalId('objectRealty')),
      );
    }
    insertStatusBanner(this, fromEgrnModel(props));
  }
}

application(egrnAlias, {
  card: { config: EgrnDetailConfig, store: (props) => new EgrnCardDetailStore(props) },
});
