import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldTextFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';
import { FormTextComponent } from './FormTextComponent';

export default storyOf('Fields', 'FormTextComponent', () => {
  const title = knobs.text('text', 'Лет в собственности*');
  const hint = knobs.text('hint', 'Всплывающая подсказка');
  const error = knobs.text('error', '');
  const editable = knobs.boolean('editable', true);
  const controller = useMemo(() => {
    const props = storyField({ key: '', title, hint, formOptions: { type: 'text', editable } });
    return new AbstractFieldTextFormController({ ...props, storeProps: {} });
  }, [title, hint, editable]);
  return (
    <StoryField controller={controller} error={error}>
      <FormTextComponent controller={controller} />
    </StoryField>
  );
});
