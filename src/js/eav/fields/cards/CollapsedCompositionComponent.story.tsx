/*
 * A story for a collapsed card with three groups of rows inside one composition. A knob sets the
 * card's title.
 */
import { useMemo, useState } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractCompositionCustomForm } from '@/eav/forms';
import { StoryField, storyRow } from '../frame/storyField';

/**
 * There are 4 + 4 + 2 = 10 rows, more than the four that the card shows at first, and they are
 * spread over groups to show that the card joins them.
 */
const groups: [label: string, value: string][][] = [
  [
    ['Подъезд', '2'],
    ['Этаж', '12'],
    ['Номер квартиры', '5'],
    ['4', '5'],
  ],
  [
    ['5', '5'],
    ['6', '2'],
    ['7', '12'],
    ['8', '5'],
  ],
  [
    ['9', '5'],
    ['10', '5'],
  ],
];

/**
 * The index makes the keys differ, from `12123-0` to `12123-2`.
 */
const makeGroups = () =>
  groups.map(
    (rows, index) =>
      new AbstractCompositionCustomForm({
        key: `12123-${index}`,
        component: 'StepListCompositionCustomFormComopnent',
        forms: rows.map((row) => storyRow(...row)),
      }),
  );

export default storyOf('Components', 'InfoBlock', () => {
  const text = knobs.text('Заголовок', 'Об объекте');
  // The function itself is passed, so React calls it only for the first render. A new title
  // rebuilds the outer composition around the same groups.
  const [forms] = useState(makeGroups);
  const controller = useMemo(
    () =>
      new AbstractCompositionCustomForm({
        key: '123',
        title: { text },
        component: 'CollapsedCompositionComponent',
        forms,
      }),
    [text, forms],
  );
  return <StoryField controller={controller} />;
});
