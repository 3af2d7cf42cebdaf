import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldImageFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

export default storyOf('Fields', 'FormImageComponent', () => {
  const error = knobs.text('error', '');
  const controller = useMemo(
    () =>
      new AbstractFieldImageFormController({
        ...storyField({ key: '2' }),
        storeProps: {},
        Component: 'FormImageComponent',
      }),
    [],
  );
  return <StoryField controller={controller} error={error} />;
});
