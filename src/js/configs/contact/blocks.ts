import type { IconName } from '@/base/icons';
import { ColorTheme } from '@/theme';
import { idList } from '../cardOptions';

export enum EContactBlockName {
  mainBlocks = 'mainBlocks',
  registerBlock = 'registerBlock',
  personalDataBlock = 'personalDataBlock',
  workBlock = 'workBlock',
  aboutIncomeBlock = 'aboutIncomeBlock',
}

/** The purpose of the blocks: for editing or for reading. */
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

const detail = {
  registerBlock: idList(
    'addressComposition postalCodeComposition isTempRegistrationComposition fDadataAddressComposition ' +
      'fAddressComposition fPostalCodeComposition',
  ),
  personalDataBlock: idList(
    'passportSeriesComposition prePassportSeriesComposition innComposition sexComposition ' +
      'citizenshipComposition maritalStatusComposition childrenBirthdaysComposition ' +
      'marriageContractComposition hasDisabledChildComposition',
  ),
  workBlock: idList('companyComposition jobSeniorityComposition incomeVerificationDocComposition'),
  aboutIncomeBlock: idList('proofIncomeComposition isPresonViaSberComposition'),
};

const tables: Record<EContactBlockNameTemplate, Partial<Record<EContactBlockName, readonly string[]>>> = {
  detail,
  edit: {
    mainBlocks: idList(
      'answerableComposition model_composition userInfoComposition mainPhoneComposition ' +
        'dates_field_composition phone email noteComposition typeClientComposition isKickerComposition',
    ),
    ...detail,
  },
};

/** The groups and fields of each block, by their external ids. */
export const getBlocksContact = (template: `${EContactBlockNameTemplate}`) => tables[template];
