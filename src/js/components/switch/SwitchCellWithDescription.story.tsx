/*
 * Shows the cell with a title and flags that can be changed through knobs.
 */
import { useState } from 'react';
import { knobs, storyOf } from '@/base/story';
import { SwitchCellWithDescription } from './SwitchCellWithDescription';

export default storyOf('Components', 'SwitchCellWithDescription', () => {
  // The story plays the owner: without this state a toggle would not show, as `selected` comes
  // from outside.
  const [selected, setSelected] = useState(false);
  return (
    <SwitchCellWithDescription
      title={knobs.text('title', 'Новые комментарии')}
      description="Вы будете получать уведомление каждый раз, когда кто-то оставит новый комментарий"
      selected={selected}
      disabled={knobs.boolean('disabled', false)}
      loading={knobs.boolean('loading', false)}
      onToggle={() => setSelected(!selected)}
    />
  );
});
