import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldNumberFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';
import { FormNumberComponent } from './FormNumberComponent';

export default storyOf('Fields', 'FormNumberComponent', () => {
  const title = knobs.text('text', 'Лет в собственности*');
  const hint = knobs.text('hint', 'Всплывающая подсказка');
  const error = knobs.text('error', '');
  const editable = knobs.boolean('editable', true);
  const min = Number.parseFloat(knobs.text('min', '1000'));
  const max = Number.parseFloat(knobs.text('max', '1000000'));
  const controller = useMemo(() => {
    const props = storyField({ key: '', title, hint, formOptions: { type: 'integer', editable } });
    return new AbstractFieldNumberFormController({ ...props, storeProps: {}, range: { min, max } });
  }, [title, hint, editable, min, max]);
  return (
    <StoryField
      controller={controller}
      error={error}
      note="Чтобы скрыть слайдер, нужно поставить значение max в 0"
    >
      <FormNumberComponent controller={controller} />
    </StoryField>
  );
});
