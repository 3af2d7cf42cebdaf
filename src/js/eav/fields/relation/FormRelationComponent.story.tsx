import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldRelationFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

export default storyOf('Fields', 'FormRelationComponent', () => {
  const text = knobs.text('text', 'Ответственный');
  const error = knobs.text('error', '');
  const controller = useMemo(
    () =>
      new AbstractFieldRelationFormController({
        ...storyField({ key: '1', title: text }),
        storeProps: {},
        Component: 'FormRelationComponent',
      }),
    [text],
  );
  return <StoryField controller={controller} error={error} />;
});
