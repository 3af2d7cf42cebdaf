import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { StoryField, storyRow } from '@/eav/fields/frame/storyField';

export default storyOf('Components', 'InformationString', () => {
  const title = knobs.text('Текст слева', 'Комнатность');
  const value = knobs.text('placeholder', '2');
  return <StoryField controller={useMemo(() => storyRow(title, value), [title, value])} />;
});
