import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldCategoryFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

const data = [1, 2, 3].map((id) => ({ id, text: String(id) }));

export default storyOf('Fields', 'FormCategoryComponent', () => {
  const text = knobs.text('text', 'Тип недвижимости*');
  const hint = knobs.text('hint', 'Всплывающая подсказка');
  const error = knobs.text('error', '');
  const controller = useMemo(
    () =>
      new AbstractFieldCategoryFormController({
        ...storyField({ key: '0', title: text, hint }),
        storeProps: { sections: [{ key: '0', data }] },
        Component: 'FormCategoryComponent',
      }),
    [text, hint],
  );
  return <StoryField controller={controller} error={error} />;
});
