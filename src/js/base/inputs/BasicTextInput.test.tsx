import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from '@/base/text';
import { BasicTextInput } from './BasicTextInput';

const input = () => screen.getByRole<HTMLInputElement>('textbox', { hidden: true });
const secretInput = () => document.querySelector('input[type=password]');

test('a secret is shown and hidden by its button', () => {
  render(<BasicTextInput isHidden value="тайна" />);
  expect(secretInput()).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Показать текст' }));
  expect(secretInput()).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Скрыть текст' }));
  expect(secretInput()).toBeTruthy();
});

test('a view of the caller takes the place of the button, and the text stays hidden', () => {
  render(<BasicTextInput isHidden value="тайна" CustomRight={<Text>₽</Text>} />);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByText('₽')).toBeTruthy();
  expect(secretInput()).toBeTruthy();
});

test('an ordinary field hides nothing and reports what is typed', () => {
  const onChangeText = jest.fn();
  const onBLur = jest.fn();
  render(<BasicTextInput placeholder="Комиссия" onChangeText={onChangeText} onBLur={onBLur} />);
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.change(input(), { target: { value: '5' } });
  fireEvent.blur(input());
  expect(onChangeText).toHaveBeenCalledWith('5');
  expect(onBLur).toHaveBeenCalledTimes(1);
});

test("the field's own settings win over those of its input", () => {
  render(
    <BasicTextInput value="а" isDisabled TextInputProps={{ value: 'б', editable: true, maxLength: 3 }} />,
  );
  expect(input().value).toBe('а');
  expect(input().readOnly).toBe(true);
  expect(input().maxLength).toBe(3);
});
