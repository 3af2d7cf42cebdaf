import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { CardMenu } from './CardMenu';
import { CardMenuItemModel } from './CardMenuItemModel';
import { CardMenuModel } from './CardMenuModel';
import { detailTabKeys } from './tabs';

export default storyOf('Components', 'CardMenu', () => {
  const tasks = Number(knobs.text('Задачи', '2'));
  const files = Number(knobs.text('Файлы', '14'));
  const model = useMemo(() => {
    const [, comments, docs, relations, task] = detailTabKeys.map(
      ({ key, icon, title }) =>
        new CardMenuItemModel({
          key,
          title,
          iconName: icon,
          count: { Файлы: files, Задачи: tasks }[title],
          countAppearanceType: title === 'Файлы' ? 'accent' : 'neutral',
        }),
    );
    return new CardMenuModel({ items: [task!, relations!, docs!, comments!] });
  }, [tasks, files]);
  return <CardMenu model={model} />;
});
