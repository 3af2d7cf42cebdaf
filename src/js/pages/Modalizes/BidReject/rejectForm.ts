/*
 * Builds the form for rejecting a bid and turns its contents into the entity to send. `rejectForm`
 * keeps the template fields that the config asks for and puts their controllers into one block.
 * `reasonEntity` first sets every field of that form to null, then lays the form's own values over
 * them, so a field left out of those values is sent as null.
 */
import { BidRejectModalizeConfig } from '@/configs/bid';
import {
  BlockForFormsStore,
  BlocksOfFieldsStore,
  convertFieldToFormController,
  type FormListRef,
  getSortFieldsObjectFromConfig,
  getUniqueFieldsFromTemplate,
} from '@/eav/forms';
import type { EAVInitApplicationData } from '@/eav/model';

const config = BidRejectModalizeConfig;

/** The reason and the comment, as the bid's template describes them. */
export function rejectForm(initData: EAVInitApplicationData, ref: FormListRef) {
  const { template, templates = [], application } = initData;
  const asked = getSortFieldsObjectFromConfig({ config });
  // A single template takes precedence over the list. With neither, the form is empty.
  const forms = getUniqueFieldsFromTemplate(template ? [template] : templates).flatMap((field) => {
    const fieldOptions = asked[field.external_id];
    // An empty array makes `flatMap` drop the field: one the config doesn't name, one whose
    // options hold nested `fields`, or a disabled one.
    if (!fieldOptions || 'fields' in fieldOptions || field.config?.disabled) return [];
    // A field without a controller is dropped in the same way.
    return convertFieldToFormController({ alias: application.alias, config, field, fieldOptions }) ?? [];
  });
  return new BlocksOfFieldsStore({
    blocks: [{ key: '0', blocks: new BlockForFormsStore(forms) }],
    ref,
    initApplication: initData,
  });
}

/** Names every field: a bid may still hold the comment of an earlier rejection. */
export const reasonEntity = (form: BlocksOfFieldsStore, mainUserId: number) => ({
  ...Object.fromEntries([...form.mapFields.keys()].map((external_id) => [external_id, null])),
  ...form.getEntityToCreate(mainUserId),
});
