/*
 * A story for a boolean field that offers two named options in a sheet. Knobs set the text of the
 * first option, the error and whether the field can be edited.
 */
import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldBooleanFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

export default storyOf('Fields', 'FormModalizeBooleanComponent', () => {
  const text = knobs.text('text', 'Первый вариант');
  const error = knobs.text('error', '');
  const editable = knobs.boolean('editable', true);
  // No `selectedItems` are given, so the field starts without a choice, and it returns to that
  // state when `text` or `editable` changes.
  const controller = useMemo(() => {
    // The ids are the boolean values behind the texts: the knob's text stands for false, the other
    // option for true.
    const data = [
      { id: false, text, color: 'green' },
      { id: true, text: 'Собственник', color: 'green' },
    ];
    return new AbstractFieldBooleanFormController({
      ...storyField({ key: '213', formOptions: { editable } }),
      storeProps: { sections: [{ key: '0', data }] },
      Component: 'FormModalizeBooleanComponent',
    });
  }, [text, editable]);
  return <StoryField controller={controller} error={error} />;
});
