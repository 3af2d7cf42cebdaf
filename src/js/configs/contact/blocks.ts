import type { IconName } from '@/base/icons';
import { ColorTheme } from '@/theme';

export enum EContactBlockName {
  mainBlocks = 'mainBlocks',
  registerBlock = 'registerBlock',
  personalDataBlock = 'personalDataBlock',
  workBlock = 'workBlock',
  aboutIncomeBlock = 'aboutIncomeBlock',
}

/** Where the blocks are shown: to be changed, or to be read. */
export enum EContactBlockNameTemplate {
  edit = 'edit',
  detail = 'detail',
}

interface BlockInfo {
  title: string;
  iconName: IconName;
  iconColor: string;
}

export const contactBlockNameInfo: Readonly<Record<EContactBlockName, BlockInfo>> = {
  mainBlocks: { title: 'Основное', iconName: 'REPORT', iconColor: ColorTheme.BASE_BLUE },
  registerBlock: { title: 'Регистрация', iconName: 'Location', iconColor: ColorTheme.BASE_YELLOW },
  personalDataBlock: { title: 'Перс. данные', iconName: 'REPORT', iconColor: ColorTheme.BASE_Green },
  workBlock: { title: 'Работа', iconName: 'Location', iconColor: ColorTheme.PURPLE_BASE },
  aboutIncomeBlock: { title: 'О доходах', iconName: 'OrderMoney', iconColor: ColorTheme.BASE_BLUE },
};

const ids = (text: string) => text.split(' ');

const detail = {
  registerBlock: ids(
    'addressComposition postalCodeComposition isTempRegistrationComposition fDadataAddressComposition ' +
      'fAddressComposition fPostalCodeComposition',
  ),
  personalDataBlock: ids(
    'passportSeriesComposition prePassportSeriesComposition innComposition sexComposition ' +
      'citizenshipComposition maritalStatusComposition childrenBirthdaysComposition ' +
      'marriageContractComposition hasDisabledChildComposition',
  ),
  workBlock: ids('companyComposition jobSeniorityComposition incomeVerificationDocComposition'),
  aboutIncomeBlock: ids('proofIncomeComposition isPresonViaSberComposition'),
};

const tables: Record<EContactBlockNameTemplate, Partial<Record<EContactBlockName, readonly string[]>>> = {
  detail,
  edit: {
    mainBlocks: ids(
      'answerableComposition model_composition userInfoComposition mainPhoneComposition ' +
        'dates_field_composition phone email noteComposition typeClientComposition isKickerComposition',
    ),
    ...detail,
  },
};

/** The groups and fields of each block, by their external ids. */
export const getBlocksContact = (template: `${EContactBlockNameTemplate}`) => tables[template];
