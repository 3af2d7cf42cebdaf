import { useEffect, useState } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldPhoneFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';
import { FormPhoneComponent } from './FormPhoneComponent';

const countries = {
  '+7': 'Россия',
  '+375': 'Беларусь',
  '+374': 'Армения',
  '+998': 'Узбекистан',
  '+994': 'Азербайджан',
  '+995': 'Грузия',
  '+996': 'Киргизия',
  '+992': 'Таджикистан',
  '+993': 'Туркмения',
  '+373': 'Молдавия',
  '+380': 'Украина',
  '+371': 'Латвия',
  '+370': 'Литва',
  '+372': 'Эстония',
};
const kinds = { home: 'Домашний', main: 'Рабочий', mobile: 'Мобильный', other: 'Другое' };
const possible_types = Object.entries(kinds).map(([id, value]) => ({ id, value }));
const possible_code_phones = Object.entries(countries).map(([id, title]) => ({ id, country: { title } }));

/** The additional phone of a contact. */
function storyConfig(title: string, hint: string, multiple: boolean) {
  const formOptions = {
    type: 'phone',
    required: true,
    needToCheckBeforeEditRequiredBeforeUpdate: true,
    multiple,
  } as const;
  const { formProps } = storyField({
    key: 'phone',
    title,
    hint,
    placeholder: 'Телефон (дополнительный)',
    formOptions,
  });
  const originalConfig = {
    default_meta: { possible_type: 'mobile', possible_code_phone: '+7' },
    settings: { multiple: true, possible_types, possible_code_phones },
  };
  return { formProps: { ...formProps, originalConfig }, storeProps: {} };
}

/** The field is created once for each open story: a changed knob must not delete what was typed. */
export default storyOf('Fields', 'FormPhoneComponent', () => {
  const title = knobs.text('text', 'Телефон*');
  const hint = knobs.text('hint', '');
  const error = knobs.text('error', '');
  const multiple = knobs.boolean('multiple', true);
  const [controller] = useState(
    () => new AbstractFieldPhoneFormController(storyConfig(title, hint, multiple)),
  );
  useEffect(() => controller.setTitle(title), [controller, title]);
  useEffect(() => controller.setAppearance({ hint }), [controller, hint]);
  useEffect(() => {
    controller.formOptions = { ...controller.formOptions, multiple };
  }, [controller, multiple]);
  return (
    <StoryField controller={controller} error={error}>
      <FormPhoneComponent controller={controller} />
    </StoryField>
  );
});
