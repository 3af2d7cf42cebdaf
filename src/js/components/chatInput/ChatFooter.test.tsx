import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ChatFooter } from './ChatFooter';

test('a correction stays with its message, and goes to no other with the same text', () => {
  const footer = (focusedMessage: { text: string }) => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <ChatFooter draft="chat" mode="edit" focusedMessage={focusedMessage} />
    </SafeAreaInsetsContext>
  );
  const { rerender } = render(footer({ text: 'Да' }));
  const input = screen.getByRole('textbox');
  fireEvent.change(input, { target: { value: 'Да, в среду' } });
  expect(input).toHaveProperty('value', 'Да, в среду');
  rerender(footer({ text: 'Да' }));
  expect(input).toHaveProperty('value', 'Да');
});
