import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ChatFooter, type ChatFooterProps } from './ChatFooter';

const footer = (props: Partial<ChatFooterProps>) => (
  <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
    <ChatFooter draft="chat" mode="edit" {...props} />
  </SafeAreaInsetsContext>
);
const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });

test('a correction stays with its message, and goes to no other with the same text', () => {
  const { rerender } = render(footer({ focusedMessage: { text: 'Да' } }));
  const input = screen.getByRole('textbox');
  type('Да, в среду');
  expect(input).toHaveProperty('value', 'Да, в среду');
  rerender(footer({ focusedMessage: { text: 'Да' } }));
  expect(input).toHaveProperty('value', 'Да');
});

test('what is typed while a correction is on its way is the next message', async () => {
  let arrive = () => {};
  const onEditableSend = () =>
    new Promise<void>((resolve) => {
      arrive = resolve;
    });
  const { rerender } = render(footer({ focusedMessage: { text: 'Да' }, onEditableSend }));
  type('Да, в среду');
  fireEvent.click(screen.getByRole('button', { name: 'Готово' }));
  type('Ключи у охраны');
  await act(async () => arrive());
  rerender(footer({ mode: 'send' }));
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Ключи у охраны');
});
