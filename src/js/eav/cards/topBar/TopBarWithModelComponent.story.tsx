import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { TabBarWithModelModel } from './TabBarWithModelModel';
import { TopBarWithModelComponent } from './TopBarWithModelComponent';

export default storyOf('Components', 'TabBarWithModel', () => {
  const title = knobs.text('title', 'Заголовок');
  const subtitle = knobs.text('subtitle', 'Подзаголовок');
  const showBack = knobs.boolean('Показывать стрелку назад?', true);
  const model = useMemo(
    () => new TabBarWithModelModel({ title, subtitle, showBack }),
    [title, subtitle, showBack],
  );
  return <TopBarWithModelComponent model={model} supportSafeArea={false} />;
});
