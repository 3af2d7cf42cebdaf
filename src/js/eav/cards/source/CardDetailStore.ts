import {
  type BlockRecord,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type FieldConfigItem,
  type FormGeneratorConfig,
} from '@/eav/forms';
import type { EAVInitApplicationData, EavModel } from '@/eav/model';

/** The fields of a card. Applications derive their own from it. */
export type CardDetailStore = BlocksOfFieldsStore;

/** What a card store is built from. */
export interface CardDetailStoreProps extends BlocksOfFieldsProps {
  blocks: BlockRecord[];
  /** Whether the application has several templates. */
  multiple_templates: boolean;
  templatesGroups: FormGeneratorConfig['templatesGroups'];
  /** Only what the platform refuses is an error on a card. */
  dontCheckRequired: true;
  initApplication: EAVInitApplicationData;
  model: EavModel;
}

/** The store of a card whose application has none of its own. */
export class GroupsBlocksFieldsStore extends BlocksOfFieldsStore {
  readonly templatesGroups: CardDetailStoreProps['templatesGroups'];

  constructor(props: CardDetailStoreProps) {
    super(props);
    this.templatesGroups = props.templatesGroups;
  }
}

/** Fields that head every card. */
export const ALWAYS_VISIBLE_MODEL_HEADER_FIELDS: readonly FieldConfigItem[] = [];

/** The ids of the fields that head every card, whatever its template. */
export const ALWAYS_VISIBLE_MODEL_FIELDS_SET: ReadonlySet<string> = new Set(
  ALWAYS_VISIBLE_MODEL_HEADER_FIELDS.map(({ external_id }) => external_id),
);
