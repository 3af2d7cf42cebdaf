import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import type { BlockConfigItem } from '@/eav/forms';
import { FlatlistBlockForFieldsComponent } from '@/eav/steps';
import { group, step, stepOptions } from '../stepOptions';

const plain = (...ids: string[]) => ids.map((external_id) => ({ external_id }));

const steps: BlockConfigItem[][] = [
  [
    group('Основное', 'firstName', 'lastName', 'middleName'),
    group('main_info_composition', 'phone', 'email', 'birthday', 'gender'),
  ],
  [
    group('Данные о работе', 'wds', 'date_start_career'),
    group('work_composition', 'company', 'office', 'department', 'position', 'active'),
  ],
  [
    {
      ...group('family_composition', 'marital_status', 'children_birthdays'),
      title: { text: 'Семейное положение' },
    },
    group('personal_contact_composition', 'phone_personal', 'email_personal'),
  ],
  plain('education', 'timezone', 'about_text', 'greeting_text'),
  plain('photo', 'photo_profile', 'photo_additional'),
];

const UserStepCreationConfig: StepCreationConfig = {
  ...stepOptions,
  blocks: steps.map((fields, position) => step(FlatlistBlockForFieldsComponent, fields, String(position))),
};

application('user', { stepCreation: { config: UserStepCreationConfig, componentWrapper: 'fullScreen' } });
