import { useState } from 'react';
import { knobs, storyOf } from '@/base/story';
import { MySwitch } from './MySwitch';

export default storyOf('Components', 'MySwitch', () => {
  const [selected, setSelected] = useState(true);
  return (
    <MySwitch
      aria-label="Переключатель"
      selected={selected}
      disabled={knobs.boolean('disabled', false)}
      loading={knobs.boolean('loading', false)}
      onSelectedChange={setSelected}
    />
  );
});
