import { useEffect, useState } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldPhoneFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';
import { FormPhoneComponent } from './FormPhoneComponent';

const countries = { '+7': 'Россия', '+375': 'Беларусь', '+374': 'Армения', '+998': 'Узбекистан' };
const possible_code_phones = Object.entries(countries).map(([id, title]) => ({ id, country: { title } }));

function makeField(title: string, hint: string, multiple: boolean) {
  const formOptions = { type: 'phone', required: true, multiple } as const;
  const { formProps } = storyField({ key: 'phone', title, hint, formOptions });
  return new AbstractFieldPhoneFormController({
    formProps: { ...formProps, originalConfig: { settings: { possible_code_phones } } },
    storeProps: {},
  });
}

/** One field for as long as the story is open: what was typed stays when a knob is turned. */
export default storyOf('Fields', 'FormPhoneComponent', () => {
  const title = knobs.text('text', 'Телефон*');
  const hint = knobs.text('hint', '');
  const error = knobs.text('error', '');
  const multiple = knobs.boolean('multiple', true);
  const [controller] = useState(() => makeField(title, hint, multiple));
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
