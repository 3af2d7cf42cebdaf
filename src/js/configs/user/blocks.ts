import type { IconName } from '@/base/icons';

export enum EUserBlockName {
  mainBlock = 'mainBlock',
  workBlock = 'workBlocks',
  familyBlock = 'familyBlock',
  additionalBlock = 'additionalBlock',
  photoBlock = 'photoBlock',
}

/** The purpose of the blocks: for editing or for reading. */
export enum EUserBlockNameTemplate {
  edit = 'edit',
  detail = 'detail',
}

export const userBlockNameInfo: Readonly<Record<EUserBlockName, { title: string; iconName: IconName }>> = {
  mainBlock: { title: 'Основное', iconName: 'REPORT' },
  workBlocks: { title: 'Данные о работе', iconName: 'Person' },
  familyBlock: { title: 'Семейное положение', iconName: 'Group' },
  additionalBlock: { title: 'Дополнительная информация', iconName: 'Docs' },
  photoBlock: { title: 'Фото', iconName: 'Image' },
};

const tables: Record<EUserBlockNameTemplate, Partial<Record<EUserBlockName, readonly string[]>>> = {
  edit: {
    mainBlock: ['fio_composition', 'main_info_composition'],
    workBlocks: ['work_dates_composition', 'work_composition'],
    familyBlock: ['family_composition', 'personal_contact_composition'],
    additionalBlock: [
      'education_composition',
      'timezone_composition',
      'about_text_composition',
      'greeting_text_composition',
    ],
    photoBlock: ['photo', 'photo_profile', 'photo_additional'],
  },
  detail: {},
};

/** The groups and fields of each block, by their external ids. */
export const getBlocksUser = (template: `${EUserBlockNameTemplate}`) => tables[template];
