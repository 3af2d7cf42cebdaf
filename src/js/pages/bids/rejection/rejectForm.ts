import { BidRejectModalizeConfig } from '@/configs/bid';
import {
  BlockForFormsStore,
  BlocksOfFieldsStore,
  creationConverterToSectionsFormController,
  type FormListRef,
} from '@/eav/forms';
import type { EAVInitApplicationData } from '@/eav/model';

/** The reason and the comment, as the bid's template describes them. */
export function rejectForm(initData: EAVInitApplicationData, ref: FormListRef) {
  const forms = creationConverterToSectionsFormController({
    config: BidRejectModalizeConfig,
    props: initData,
  }).flat();
  return new BlocksOfFieldsStore({
    blocks: [{ key: '0', blocks: new BlockForFormsStore(forms) }],
    ref,
    initApplication: initData,
  });
}

/** Contains every field, even an empty one: the bid may have a comment from an earlier rejection. */
export const reasonEntity = (form: BlocksOfFieldsStore, mainUserId: number) => ({
  ...Object.fromEntries([...form.mapFields.keys()].map((external_id) => [external_id, null])),
  ...form.getEntityToCreate(mainUserId),
});
