import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractCompositionCustomForm, AbstractFieldNumberFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';
import { SwitchInputComponent } from './SwitchInputComponent';

const number = (key: string, title: string, editable: boolean, value?: string) =>
  new AbstractFieldNumberFormController({
    ...storyField({ key, title, formOptions: { type: 'integer', editable } }),
    storeProps: { value },
    Component: 'FormNumberComponent',
  });

export default storyOf('Fields', 'SwitchInputComponent', () => {
  const text = knobs.text('text', '123');
  const second = useMemo(() => number('3', 'Header123', false), []);
  const controller = useMemo(() => {
    const forms = [number('2', 'Header', true, text), second];
    return new AbstractCompositionCustomForm({
      key: '1',
      title: { text: 'field.external_id' },
      component: 'SwitchInputComponent',
      forms,
    });
  }, [text, second]);
  return (
    <StoryField controller={controller}>
      <SwitchInputComponent controller={controller} />
    </StoryField>
  );
});
