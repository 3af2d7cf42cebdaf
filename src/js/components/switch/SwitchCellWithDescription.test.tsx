import { fireEvent, render, screen } from '@testing-library/react';
import { SwitchCellWithDescription } from './SwitchCellWithDescription';

const draw = (disabled: boolean) => {
  const onToggle = jest.fn();
  render(
    <SwitchCellWithDescription {...{ disabled, onToggle }} title="Звук" description="Сигнал" selected />,
  );
  return onToggle;
};

test.each([
  { disabled: false, times: 1 },
  { disabled: true, times: 0 },
])('a press on the row or its switch asks $times times, disabled: $disabled', ({ disabled, times }) => {
  const onToggle = draw(disabled);
  fireEvent.click(screen.getByRole('switch', { name: 'Звук' }));
  expect(onToggle).toHaveBeenCalledTimes(times);
  fireEvent.click(screen.getByText('Сигнал'));
  expect(onToggle).toHaveBeenCalledTimes(times * 2);
  // The owner has not flipped it.
  expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('true');
});
