import { ofApplication } from '@/eav/applications';
import {
  type BlockForFormsStore,
  type BlocksOfFieldsProps,
  type BlocksOfFieldsStore,
  type EavBlocksConfig,
  makeControllerFieldsMapFromCardModel,
  makeFieldsBlocks,
} from '@/eav/forms';
import type { EditPageInputs } from '@/eav/navigation';
import { EavModelEditNetworkLayer } from '@/eav/requests';

/** How the records of one application are edited. */
export interface EditPage {
  config: EavBlocksConfig<BlockForFormsStore>;
  /** Makes the page's rows of what the configuration gives. */
  store: (props: BlocksOfFieldsProps) => BlocksOfFieldsStore;
}

declare module '@/eav/applications' {
  interface ApplicationConfig {
    edit?: EditPage;
  }
}

/** The fields of a record in the rows of its edit page, and the way to save them; none where it has no such page. */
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
    // Asked at each save: one group may change what the saves of the others carry, such as a task's template.
    staticEntity: () => store.getSpecificEntities(),
  });
  return { store, networkLayer };
}
