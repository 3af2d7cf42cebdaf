import { render, screen } from '@testing-library/react';
import { TextInput } from '@/base/text';
import { finishTyping } from '..';

test('a text that is written when its input is left is there before the save goes on', async () => {
  let written = '';
  render(<TextInput aria-label="Заметка" defaultValue="торопится" onBlur={() => (written = 'торопится')} />);
  screen.getByLabelText('Заметка').focus();
  expect(written).toBe('');
  await finishTyping();
  expect(written).toBe('торопится');
});
