import { allStories } from '@/base/story';

const listed = [
  'CurrencyInput',
  'IntegerInput',
  'PhoneInput',
  'TabBarWithModel',
  'DefaultOptionCell',
  'FloatingLabelContainer',
  'ActionCard',
  'DefaultDialog',
  'BannerInfo',
  'ColorfullTag',
  'SwitchInputComponent',
  'InfoBlock',
  'InformationString',
  'DefaultFieldCell',
  'FormAddressComponent',
  'FormBooleanComponent',
  'FormModalizeBooleanComponent',
  'FormCategoryComponent',
  'FormDateComponent',
  'FormResultComponent',
  'FormImageComponent',
  'FormMoneyComponent',
  'FormNumberComponent',
  'FormPhoneComponent',
  'FormRelationComponent',
  'RelationFieldComponent',
  'FormTextComponent',
  'ExpandedBooleanComposition',
];

/** The stories of the catalogue in this order. */
export const stories = listed.flatMap((name) => allStories.find((story) => story.name === name) ?? []);
