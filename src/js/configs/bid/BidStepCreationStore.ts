import {
  AbstractFieldDateWithTextValue,
  AbstractFieldNumberFormController,
  type BlockRecord,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  ownField,
} from '@/eav/forms';
import { kindPicker, selectFirstItem, singleSteps } from '@/eav/steps';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { userReference } from '../stepOptions';

type BidKind = 'personal' | 'incoming' | 'kicker';
type KickerKind = 'internal' | 'external';

const GENERAL_STEPS = [
  'client',
  'type_client',
  'need',
  'category_realty',
  'note',
  'date_next_contact',
  'ad_channel',
];

/** The fields after the kind of bid. The kind of recommender is kept when the kind of bid changes. */
function stepsAfterKind(kind: BidKind | undefined, kickerKind: KickerKind | undefined): string[] {
  if (!kind) return [];
  if (kind === 'personal') return GENERAL_STEPS;
  if (kind === 'kicker') return ['agent', ...(kickerKind ? [] : ['cv_kicker_percent']), ...GENERAL_STEPS];
  if (!kickerKind) return ['kicker_type_picker'];
  const kicker = kickerKind === 'internal' ? 'kicker' : 'external_kicker';
  return ['kicker_type_picker', kicker, 'cv_kicker_percent', ...GENERAL_STEPS];
}

const templateKey = (kind?: BidKind, kickerKind?: KickerKind) => `${kind}&${kickerKind}`;

/** A new bid: the user's own, one with a recommended client, or one recommended to a colleague. */
export class BidStepCreationStore extends BlocksOfFieldsStore {
  readonly bidTypeField = kindPicker<BidKind>({
    key: 'type_bid_picker',
    appearance: { header: { title: { text: 'Тип заявки' } } },
    kinds: [
      {
        key: 'personal',
        title: 'Для себя',
        subTitle: 'Продажа, покупка или аренда — ваша личная заявка для работы с клиентом',
      },
      {
        key: 'incoming',
        title: 'Вам передали клиента',
        subTitle: 'Выберите рекомендателя, который получит вознаграждение за сделку',
      },
      {
        key: 'kicker',
        title: 'Порекомендуйте коллеге',
        subTitle: 'Получите вознаграждение, если сделка состоится',
      },
    ],
    initial: 'personal',
  });

  readonly kickerTypeField = kindPicker<KickerKind>({
    key: 'kicker_type_picker',
    appearance: { header: { title: { text: 'Рекомендодатель' } } },
    kinds: [
      { key: 'internal', title: 'Внутренний' },
      { key: 'external', title: 'Внешний' },
    ],
  });

  readonly nextContactField = new AbstractFieldDateWithTextValue(
    {
      ...ownField('date_next_contact', 'Следующий контакт', { required: true }),
      storeProps: { mainUserTimeZone: mainUserInfoStore.timezone },
      Component: 'FormResultComponent',
    },
    { external_id: 'result_last_contact' },
  );

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    for (const field of [this.bidTypeField, this.kickerTypeField, this.nextContactField]) {
      this.mapFields.set(field.fieldOptions.external_id, field);
    }
    this.initPreFilledData();
    this.templateBlocksMap = this.makeTemplateMap();
  }

  override get currentTemplateId(): string {
    return templateKey(this.kind, this.kickerTypeField.store.selectedItems[0]?.key);
  }

  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    const entity = super.getEntityToCreate(mainUserId, onlySelected);
    if (!this.kind) return entity;
    const me = userReference(mainUserId);
    return this.kind === 'kicker' ? { ...entity, kicker: [me] } : { ...entity, agent: me };
  }

  private get kind(): BidKind | undefined {
    return this.bidTypeField.store.selectedItems[0]?.key;
  }

  private initPreFilledData() {
    for (const id of ['type_client', 'need', 'category_realty']) selectFirstItem(this.mapFields.get(id));
    const percent = this.mapFields.get('cv_kicker_percent');
    if (percent instanceof AbstractFieldNumberFormController) percent.store.setValue('20');
  }

  private makeTemplateMap() {
    const map = new Map<string, BlockRecord[]>();
    for (const kind of [undefined, 'personal', 'incoming', 'kicker'] as const) {
      for (const kickerKind of [undefined, 'internal', 'external'] as const) {
        const fields = stepsAfterKind(kind, kickerKind).map((id) => this.mapFields.get(id));
        map.set(templateKey(kind, kickerKind), singleSteps(this.bidTypeField, ...fields));
      }
    }
    return map;
  }
}
