import type { BlockConfigItem, FieldViewName } from '@/eav/forms';
import { shownAs } from '../blockEntries';
import { cardFields, cardGroup } from '../cardOptions';

/** Fields by the view that shows them. */
const byView = (views: Partial<Record<FieldViewName, string>>) =>
  Object.entries(views).flatMap(([component, ids]) =>
    cardFields(ids, { component: component as FieldViewName }),
  );

/** Groups without titles, by the external ids of their members. */
const groups = (members: Record<string, string>) =>
  Object.entries(members).map(([external_id, ids]) =>
    cardGroup(external_id, ids, { component: 'StepListCompositionCustomFormComopnent' }),
  );

const place = (prefix: string) =>
  ['country', 'region', 'district', 'town', 'street', 'house', 'housing', 'structure', 'flat']
    .map((part) => `${prefix}location_${part}`)
    .join(' ');

export const mainBlock: BlockConfigItem[] = [
  ...byView({
    FormTextComponent: 'first_name email note',
    FormPhoneComponent: 'phone',
    FormCategoryComponent: 'type_client',
    FormBooleanComponent: 'is_kicker',
  }),
  shownAs('answerable', 'FormRelationComponent', 'Ответственный агент'),
  ...groups({ answerableComposition: 'answerable', userInfoComposition: 'last_name first_name third_name' }),
  {
    ...cardGroup('mainPhoneComposition', 'main_phone main_email'),
    fields: [...cardFields('main_phone'), ...cardFields('main_email', { component: 'FormTextComponent' })],
  },
  ...groups({
    phoneComposition: 'phone',
    noteComposition: 'note',
    typeClientComposition: 'type_client',
    isKickerComposition: 'is_kicker',
  }),
];

export const registerBlock: BlockConfigItem[] = [
  ...byView({
    StandardJsonComponent: 'dadata_address',
    FormTextComponent:
      'location_country location_region f_location_region location_district f_location_town ' +
      'f_location_street f_location_house f_location_housing f_location_structure f_location_flat ' +
      'postal_code f_postal_code',
    FormBooleanComponent: 'is_temp_registration',
  }),
  shownAs(
    'f_dadata_address',
    'FormBooleanComponent',
    'Адрес фактического проживания совпадает с регистрацией',
  ),
  ...groups({
    postalCodeComposition: 'postal_code',
    fPostalCodeComposition: 'f_postal_code',
    fDadataAddressComposition: 'f_dadata_address',
    isTempRegistrationComposition: 'is_temp_registration',
    addressComposition: `dadata_address ${place('')}`,
    fAddressComposition: place('f_'),
  }),
];

export const workBlock: BlockConfigItem[] = [
  ...byView({
    FormDateComponent: 'job_employment_date',
    FormNumberComponent: 'job_seniority',
    FormRelationComponent: 'company',
    FormTextComponent: 'position',
    FormCategoryComponent: 'income_verification_doc',
  }),
  ...groups({
    companyComposition: 'company position',
    jobSeniorityComposition: 'job_seniority job_employment_date',
    incomeVerificationDocComposition: 'income_verification_doc',
  }),
];

export const aboutIncomeBlock: BlockConfigItem[] = [
  ...byView({
    FormCategoryComponent: 'job_income_type',
    FormMoneyComponent: 'proof_income additional_income',
    FormBooleanComponent: 'is_pension_via_sber can_conf_add_income',
  }),
  ...groups({
    proofIncomeComposition: 'job_income_type proof_income additional_income',
    isPresonViaSberComposition: 'is_pension_via_sber can_conf_add_income',
  }),
];

export const personalDataBlock: BlockConfigItem[] = [
  ...byView({
    FormDateComponent: 'date_output_passport pre_date_output_passport birthday children_birthdays',
    FormCategoryComponent: 'sex marital_status',
    FormRelationComponent: 'citizenship education',
    FormBooleanComponent: 'marriage_contract has_disabled_child',
  }),
  ...groups({
    passportSeriesComposition:
      'passport_series passport_number who_passport_output date_output_passport passport_code place_of_birth',
    prePassportSeriesComposition: 'pre_passport_number pre_passport_series pre_date_output_passport',
    innComposition: 'inn snils',
    sexComposition: 'sex birthday',
    citizenshipComposition: 'citizenship education education_course',
    maritalStatusComposition: 'marital_status',
    childrenBirthdaysComposition: 'children_birthdays',
    marriageContractComposition: 'marriage_contract',
    hasDisabledChildComposition: 'has_disabled_child',
  }),
];

/** All fields of a contact, as its edit page groups them. */
export const defaultContactFields: BlockConfigItem[] = [
  ...mainBlock,
  ...registerBlock,
  ...workBlock,
  ...aboutIncomeBlock,
  ...personalDataBlock,
];
