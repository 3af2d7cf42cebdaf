/** @jest-environment node */
import { storyOf } from '@/base/story';
import { ZemlarBookListModel } from './ZemlarBookListModel';

const View = () => null;
const model = new ZemlarBookListModel(
  [
    storyOf('Components', 'CurrencyInput', View),
    storyOf('Fields', 'SwitchInputComponent', View),
    storyOf('Components', 'TabBar', View),
  ],
  [storyOf('Page', 'Input', View)],
);

test.each([
  ['', { Components: ['CurrencyInput', 'TabBar'], Fields: ['SwitchInputComponent'] }],
  ['INPUT', { Components: ['CurrencyInput'], Fields: ['SwitchInputComponent'] }],
  ['tab', { Components: ['TabBar'] }],
  [' input', {}],
  ['Input', { Page: ['Input'] }],
])('stories found by "%s"', (text, expected) => {
  model.setSearchingText(text);
  const found = model.foundSections.map(({ title, data }) => [title, data.map(({ name }) => name)]);
  expect(Object.fromEntries(found)).toEqual(expected);
});
