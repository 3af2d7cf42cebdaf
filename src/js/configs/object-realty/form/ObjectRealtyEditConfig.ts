/*
 * Describes how each field of the edit form is drawn and which fields share a stacked group or a
 * row. Single fields are listed first, and the compositions then refer to them by ids separated by
 * spaces.
 */
import type { FieldConfigItem } from '@/eav/forms';
import { floating, shownAs, stacked } from '../../blockEntries';
import { editConfig, editRow } from '../../editOptions';
import { ObjectRealtyDefaultFields, ObjectRealtyGeneralFields, objectRealtyBlockNameInfo } from '../blocks';

/** The fields that determine an object's template cannot be changed after its creation. */
const fixed = (external_id: string): FieldConfigItem => ({
  ...shownAs(external_id, floating.relation),
  formOptions: { editable: false },
});

/**
 * ObjectRealtyEditStore finds general_info_composition, type_deal_info_composition and
 * address_composition by these ids and puts the last two inside the first. After a rename on one
 * side only, the lookup finds nothing and the group is silently left out.
 */
export const ObjectRealtyEditConfig = editConfig([
  ...ObjectRealtyDefaultFields,
  ...ObjectRealtyGeneralFields,
  shownAs('bid', 'RelationFieldComponent'),
  fixed('type_deal'),
  fixed('category_realty'),
  shownAs('date_activation_to', floating.date),
  stacked('date_composition', 'date_activation_to'),
  fixed('view_object'),
  shownAs('address', floating.address, 'Адрес'),
  stacked('address_composition', 'address'),
  shownAs('answerable', 'RelationFieldComponent'),
  stacked('type_deal_info_composition', 'type_deal category_realty view_object'),
  stacked('description_composition', 'description video'),
  editRow('general_info_composition', objectRealtyBlockNameInfo.mainBlocks, 'bid answerable'),
]);
