import { fireEvent, render, screen } from '@testing-library/react';
import { DefaultTextInputWithModel, FormattedNumberInput } from '@/components/inputs';
import { CurrencyInputModel, IntegerInputModel } from '@/eav/forms';

test.each([
  { case: 'a whole number', input: <DefaultTextInputWithModel model={new IntegerInputModel()} />, keys: '5' },
  { case: 'an amount', input: <DefaultTextInputWithModel model={new CurrencyInputModel()} />, keys: '' },
  {
    case: 'a whole number in a sheet',
    input: <FormattedNumberInput initialValue={null} onChangeValue={jest.fn()} />,
    keys: '5',
  },
])('the mark behind $case goes when the input is left', ({ input, keys }) => {
  render(input);
  const box = screen.getByRole<HTMLInputElement>('textbox');
  for (const key of ['2', '0', ',', ...keys]) fireEvent.change(box, { target: { value: box.value + key } });
  expect(box.value).toMatch(/^20[.,]$/);
  fireEvent.blur(box);
  expect(box.value).toBe('20');
});
