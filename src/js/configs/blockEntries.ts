import type { CompositionConfigItem, FieldConfigItem, FieldViewName } from '@/eav/forms';

/** The views with floating labels, by the kind of value. */
export const floating = {
  number: 'FormNumberComponent',
  text: 'FormTextComponent',
  category: 'FormCategoryComponent',
  boolean: 'FormBooleanComponent',
  yesNoSheet: 'FormModalizeBooleanComponent',
  date: 'FormDateComponent',
  relation: 'FormRelationComponent',
  money: 'FormMoneyComponent',
  image: 'FormImageComponent',
  phone: 'FormPhoneComponent',
  address: 'FormAddressComponent',
} as const satisfies Record<string, FieldViewName>;

/** One field with a view chosen by the page. By default it has the label of the template. */
export const shownAs = (external_id: string, component: FieldViewName, title?: string): FieldConfigItem => ({
  external_id,
  component,
  ...(title && { appearance: { header: { title: { text: title } } } }),
});

/** External ids separated by spaces, or a view for each id; with null the field keeps its view. */
type Members = string | Record<string, FieldViewName | null>;

/** Fields one under the other, in one box. */
export const stacked = (external_id: string, members: Members, title?: string): CompositionConfigItem => ({
  type: 'composition',
  external_id,
  title: title === undefined ? undefined : { text: title },
  fields:
    typeof members === 'string'
      ? members.split(' ').flatMap((id) => (id ? { external_id: id } : []))
      : Object.entries(members).map(([id, view]) => ({ external_id: id, component: view ?? undefined })),
});

/** Two fields in one box. Only one of them can be edited, and a button switches between them. */
export const pair = (...group: Parameters<typeof stacked>): CompositionConfigItem => ({
  ...stacked(...group),
  component: 'SwitchInputComponent',
});
