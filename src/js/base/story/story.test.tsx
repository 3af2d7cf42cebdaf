import { act, render, screen } from '@testing-library/react';
import { Text } from '@/base/text';
import { knobs } from './knobs';
import { storyOf } from './storyOf';
import { StoryContext, ZemlarBookStoryModel } from './ZemlarBookStoryModel';

test('a story redraws with its knobs, and two reads of one title share a knob', () => {
  const drawn = jest.fn();
  const { component: Story } = storyOf('Components', 'Пример', () => {
    drawn();
    const first = knobs.text('текст', 'а');
    const second = knobs.text('текст', 'б');
    const { value } = knobs.arrayItem('выбор', 1, ['x', 'y', 'z']);
    return <Text>{[first, second, value].join(' ')}</Text>;
  });
  const model = new ZemlarBookStoryModel();
  render(
    <StoryContext.Provider value={model}>
      <Story />
    </StoryContext.Provider>,
  );
  expect(screen.getByText('а а y')).toBeTruthy();
  expect(model.knobs.map(({ title }) => title)).toEqual(['текст', 'выбор']);
  expect(drawn).toHaveBeenCalledTimes(1);

  act(() => model.knobs[0]!.onChange('в'));
  act(() => model.knobs[1]!.onChange(2));
  expect(screen.getByText('в в z')).toBeTruthy();
});
