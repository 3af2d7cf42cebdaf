import { reaction } from 'mobx';
import {
  type AbstractFieldBooleanFormController,
  type AbstractFieldRelationFormController,
  type BlocksOfFieldsProps,
  type NarrowedBlock,
  narrowBlocks,
} from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import { AbstractDealsBlockFieldsStore } from '../AbstractDealsBlockFieldsStore';
import { CreationFieldsAlias, DealTemplateAlias } from '../fieldSets';

/** The channels that are selected by default for further advertising. */
const defaultChannelsIden: ReadonlySet<unknown> = new Set(['domclick']);

const idenOf = (channel: RelationItemModel) =>
  (channel.initialData as { value?: { iden?: string } }).value?.iden;

/** The form of a new deal. Fields that the chosen type hides keep their values, which are sent, too. */
export class CreationDealsBlockFieldsStore extends AbstractDealsBlockFieldsStore {
  constructor(props: BlocksOfFieldsProps) {
    super(props);
    const regular = this.dealTypes[DealTemplateAlias.dealRegular];
    if (regular) this.typeStore?.setSelectedItems([regular]);
    this.preselectChannels();
  }

  /** Without fields of its own a template shows the common ones, so that the user can choose another type. */
  override get visibleFields(): NarrowedBlock[] {
    const alias = this.currentOriginalTemplate?.alias ?? DealTemplateAlias.dealRegular;
    return narrowBlocks(this.blocks, CreationFieldsAlias['-1'], CreationFieldsAlias[alias]);
  }

  override getEntityToCreate(mainUserId: number, onlySelected?: boolean): Record<string, unknown> {
    return { ...super.getEntityToCreate(mainUserId, onlySelected), ...this.getSpecificEntities() };
  }

  /** Each answer to whether advertising goes on resets the channels. No answer counts as yes. */
  private preselectChannels() {
    const goesOn = this.mapFields.get('continueAdvertObject') as
      | AbstractFieldBooleanFormController
      | undefined;
    const channels = this.mapFields.get('continueFid') as AbstractFieldRelationFormController | undefined;
    if (!channels) return;
    const preselected = channels.store
      .getSectionAsArray()
      .filter((item) => defaultChannelsIden.has(idenOf(item)));
    reaction(
      () => goesOn?.store.selectedItems[0],
      (answer) => {
        const isAdvertised = answer?.id !== false;
        channels.store.setSelectedItems(isAdvertised ? preselected : []);
        channels.setEditable(isAdvertised);
      },
      { fireImmediately: true },
    );
  }
}
