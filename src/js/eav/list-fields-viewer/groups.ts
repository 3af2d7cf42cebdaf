import { AbstractCompositionCustomForm, type AbstractFilterFormController } from '@/eav/forms';

const titles = { system: 'Системные', date: 'Дата', other: 'Остальные' };
type Group = keyof typeof titles;

const groupOf = ({ originalConfig, formOptions }: AbstractFilterFormController): Group => {
  if (originalConfig?.is_system_attribute) return 'system';
  return formOptions.type === 'date' ? 'date' : 'other';
};

/** All fields of a block as its sheet shows them. */
export const groupFields = (fields: readonly AbstractFilterFormController[]) =>
  (Object.keys(titles) as Group[])
    .map((key) => ({ key, forms: fields.filter((field) => groupOf(field) === key) }))
    .filter(({ forms }) => forms.length > 0)
    .map(
      ({ key, forms }) =>
        new AbstractCompositionCustomForm({
          key,
          forms,
          title: { text: titles[key] },
          component: 'StepListCompositionCustomFormComopnent',
          appearance: { itemsSeparatorStyle: { height: 0 } },
        }),
    );
