import { fireEvent, render, screen } from '@testing-library/react';
import { Appearances } from '@/base/appearance/utility';
import { Button, MainButton } from '.';

test.each([
  { case: 'ready', props: {}, presses: 1 },
  { case: 'loading', props: { loading: true }, presses: 0 },
  { case: 'disabled', props: { disabled: true }, presses: 0 },
])('MainButton, $case: $presses presses arrive', ({ props, presses }) => {
  const press = jest.fn();
  render(<MainButton title="Сохранить" appearanceType="button" onPress={press} {...props} />);
  const button = screen.getByRole('button', { name: 'Сохранить' });
  fireEvent.click(button);
  expect(press).toHaveBeenCalledTimes(presses);
  expect(button.getAttribute('aria-disabled')).toBe('disabled' in props ? 'true' : null);
});

const blue = 'rgb(29, 130, 245)';
const darkBlue = 'rgb(32, 111, 225)';

test.each([
  { case: "the caller's ground", props: {}, ground: 'rgb(1, 2, 3)' },
  { case: 'selected beats the caller', props: { isSelected: true }, ground: darkBlue },
  {
    case: 'disabled beats selected',
    props: { isSelected: true, disabled: true },
    ground: /^rgba\(29, 130, 245/,
  },
  { case: 'without a ground of its own', props: { style: undefined }, ground: blue },
])('Button: $case', ({ props, ground }) => {
  const style = { backgroundColor: 'rgb(1, 2, 3)' };
  render(<Button appearance={Appearances.default} title="Создать" style={style} {...props} />);
  expect(getComputedStyle(screen.getByRole('button')).backgroundColor).toMatch(ground);
});
