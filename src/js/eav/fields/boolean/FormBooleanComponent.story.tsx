/*
 * A story for the boolean field with a switch. Knobs set its title, hint, error and whether it can
 * be edited.
 */
import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldBooleanFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

const { yes, no } = AbstractFieldBooleanFormController.getDefaultValues();

export default storyOf('Fields', 'FormBooleanComponent', () => {
  const text = knobs.text('text', 'Лет в собственности*');
  const hint = knobs.text('hint', 'Всплывающая подсказка');
  const error = knobs.text('error', '');
  const editable = knobs.boolean('editable', true);
  // A change of title, hint or `editable` builds a new controller, which starts at "yes" again.
  // The error is left out of the dependencies since `StoryField` takes it separately, so changing
  // it keeps the current value.
  const controller = useMemo(
    () =>
      new AbstractFieldBooleanFormController({
        ...storyField({ key: 'MY_BOOLEAN_FACT_ADDRESS', title: text, hint, formOptions: { editable } }),
        storeProps: { sections: [{ key: '0', data: [yes, no] }], selectedItems: [yes] },
        Component: 'FormBooleanComponent',
      }),
    [text, hint, editable],
  );
  return <StoryField controller={controller} error={error} />;
});
