import { useState } from 'react';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import type { TimeStore } from '@/utils/time';
import { ResultComponent } from './ResultComponent';

export default storyOf('Components', 'ResultComponent', () => {
  const [date, setDate] = useState<TimeStore>();
  const [time, setTime] = useState('');
  const [result, setResult] = useState('');
  const error = knobs.boolean('error', false);
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <ResultComponent
        {...{ date, setDate, time, setTime, result, setResult }}
        dateError={error}
        timeError={error}
        resultError={error}
      />
    </ScrollView>
  );
});
