import { ofApplication } from '@/eav/applications';
import {
  type BlockForFormsStore,
  type BlocksOfFieldsProps,
  type BlocksOfFieldsStore,
  type EavBlocksConfig,
  makeControllerFieldsMapFromCardModel,
  makeFieldsBlocks,
} from '@/eav/forms';
import type { EavRecord } from '@/eav/model';
import type { EditPageInputs } from '@/eav/navigation';
import { EavModelEditNetworkLayer } from '@/eav/requests';

/** The configuration of an application's edit page. */
export interface EditPage {
  config: EavBlocksConfig<BlockForFormsStore>;
  /** Creates the rows of the page from the configuration. */
  store: (props: BlocksOfFieldsProps) => BlocksOfFieldsStore;
  /** Gets the record after each save. */
  onSaved?: (record: EavRecord) => unknown;
}

declare module '@/eav/applications' {
  interface ApplicationConfig {
    edit?: EditPage;
  }
}

/** The rows of a record's edit page, and the requests that save them. Undefined if there is no such page. */
export function makeEditPageModel({ cardModel, initData }: Pick<EditPageInputs, 'cardModel' | 'initData'>) {
  const { alias } = cardModel.application;
  const page = ofApplication(alias, 'edit');
  if (!page) return undefined;
  const { config } = page;
  const fieldsMap = makeControllerFieldsMapFromCardModel({ initData, cardModel, config });
  const store = page.store({
    blocks: makeFieldsBlocks({ fieldsMap, config }).map((blocks, index) => ({ key: String(index), blocks })),
    initApplication: initData,
  });
  const networkLayer = new EavModelEditNetworkLayer({
    alias,
    cardId: String(cardModel.id),
    // Read at each save, since another group may have changed these values, such as a task's template.
    staticEntity: () => store.getSpecificEntities(),
  });
  return { store, networkLayer };
}
