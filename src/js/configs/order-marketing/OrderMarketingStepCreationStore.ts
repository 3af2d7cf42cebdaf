import {
  AbstractFieldCategoryFormController,
  AbstractFieldRelationFormController,
  type BlockRecord,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  ownField,
} from '@/eav/forms';
import { AbstractFieldFileFormController, singleSteps, UPLOAD_FILES } from '@/eav/steps';
import { userReference } from '../stepOptions';

const fileField = () =>
  new AbstractFieldFileFormController({
    ...ownField(UPLOAD_FILES, 'Файлы'),
    storeProps: {},
    Component: 'StepFileComponent',
  });

const asksFor = ({ blocks }: BlockRecord, ids: string[]) =>
  blocks.getFieldsByExternalIds(new Set(ids)).length > 0;

/** A new order to marketing. From a bid it orders the bid's layout, and asks for neither bid nor service. */
export class OrderMarketingStepCreationStore extends BlocksOfFieldsStore {
  /** The id of the bid from which the order was opened, not of one that was chosen later. */
  readonly marketing_relation_id: number | undefined;

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    const relation = this.mapFields.get('marketing_relation');
    this.marketing_relation_id =
      relation instanceof AbstractFieldRelationFormController
        ? relation.store.selectedItems[0]?.id
        : undefined;

    const known = this.marketing_relation_id === undefined ? [] : ['marketing_relation', 'type_service'];
    this.blocks = this.blocks
      .filter((step) => !asksFor(step, ['name', ...known]))
      .flatMap((step) => (asksFor(step, ['type_layout']) ? [step, ...singleSteps(fileField())] : step));
  }

  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    const entity = { ...super.getEntityToCreate(mainUserId, onlySelected), user: userReference(mainUserId) };
    const field = this.mapFields.get('type_service');
    const services = field instanceof AbstractFieldCategoryFormController ? field.store : undefined;
    if (this.marketing_relation_id === undefined)
      return { ...entity, name: services?.selectedItems[0]?.text };

    const make_layout = services?.sections[0]?.data.find(({ code }) => code === 'make_layout');
    return {
      ...entity,
      marketing_relation: { relation_alias: 'bid', relation_id: this.marketing_relation_id },
      type_service: make_layout && [make_layout.id],
      name: 'Планировка объекта',
    };
  }
}
