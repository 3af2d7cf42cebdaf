import { runInAction } from 'mobx';
import {
  AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  BlockForFormsStore,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type CompositionConfigItem,
} from '@/eav/forms';

/** The rows of an edit page in their order, each with the groups that follow its own fields. */
export type EditRows = Readonly<Record<string, readonly Pick<CompositionConfigItem, 'external_id'>[]>>;

/** Replaces the store's blocks by a single one with these rows. */
export const showRows = (store: BlocksOfFieldsStore, rows: readonly AbstractFilterFormController[] = []) =>
  runInAction(() => {
    store.blocks = [{ key: '0', blocks: new BlockForFormsStore(rows) }];
  });

/** The store of an edit page whose rows are groups. Groups that the configuration lacks are skipped. */
export class EditRowsStore extends BlocksOfFieldsStore {
  constructor(props: BlocksOfFieldsProps, rows: EditRows) {
    super(props);
    const filled = Object.entries(rows).flatMap(([key, groups]) => {
      const row = this.row(key);
      row?.addForms(
        groups.flatMap(({ external_id }) => this.mapFields.get(external_id) ?? []),
        row.forms.length,
      );
      return row ?? [];
    });
    showRows(this, filled);
  }

  protected row(key: string): AbstractCompositionCustomForm | undefined {
    const row = this.mapFields.get(key);
    return row instanceof AbstractCompositionCustomForm ? row : undefined;
  }
}
