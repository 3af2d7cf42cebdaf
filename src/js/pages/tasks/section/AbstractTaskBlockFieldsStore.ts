import {
  BlocksOfFieldsStore,
  creationConverterToSectionsFormController,
  type FormGeneratorConfig,
  type FormListRef,
  numberedBlocks,
  type TemplateBlocks,
} from '@/eav/forms';
import type { InitData } from '@/eav/model';

const PLAIN_TASK: TemplateBlocks = { id: 149, blocks: [] };

/** The quick form of a task. It is always that of a plain task, whatever templates the platform offers. */
export class AbstractTaskBlockFieldsStore extends BlocksOfFieldsStore {
  constructor(initData: InitData, config: FormGeneratorConfig, ref: FormListRef) {
    const sections = creationConverterToSectionsFormController({ config, props: initData });
    super({
      blocks: numberedBlocks(sections),
      ref,
      initApplication: initData,
    });
  }

  override get currentTemplate() {
    return PLAIN_TASK;
  }
}
