import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldDateFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

export default storyOf('Fields', 'FormDateComponent', () => {
  const text = knobs.text('text', 'Лет в собственности*');
  const hint = knobs.text('hint', 'Всплывающая подсказка');
  const error = knobs.text('error', '');
  const controller = useMemo(
    () =>
      new AbstractFieldDateFormController({
        ...storyField({ key: '1', title: text, hint }),
        storeProps: { mainUserTimeZone: 'Europe/Moscow' },
        Component: 'FormDateComponent',
      }),
    [text, hint],
  );
  return <StoryField controller={controller} error={error} />;
});
