import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { NavigationService } from '@/services/navigation';
import { NetworkService } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import GroupCreationPage from './GroupCreationPage';
import type { GroupForm } from './members';

const onNewConference = jest.fn();
const selectedUsers = [{ id: 2, title: 'Воронцов Михаил' }];

const open = (form: GroupForm) =>
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <GroupCreationPage componentId="group" {...{ form, selectedUsers, onNewConference }} />
    </SafeAreaInsetsContext>,
  );

test.each([
  { case: 'comes back without its record', data: null, isInUse: true },
  { case: 'comes when its form was left', data: { id: 7 }, isInUse: false },
])('a group that $case is made once, said to be, and not opened', async ({ data, isInUse }) => {
  const asked = jest.spyOn(NetworkService.prototype, 'fetch').mockReset().mockResolvedValue({ data });
  const closed = jest.spyOn(NavigationService, 'dismissModal').mockReset().mockResolvedValue();
  const told = jest.spyOn(localNotifyService, 'showToast').mockReset().mockResolvedValue();
  jest.spyOn(NavigationService, 'isInUse').mockReturnValue(isInUse);
  open({ title: '' });
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Аванс' } });
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Создать группу' }));
  press();
  await waitFor(() => expect(closed).toHaveBeenCalledWith('group'));
  press();
  expect(asked.mock.calls.filter(([{ method }]) => method === 'POST')).toHaveLength(1);
  expect(told).toHaveBeenCalledWith({ type: 'success', text: 'Группа создана' });
  expect(onNewConference).not.toHaveBeenCalled();
});

test('who goes back to choose other people finds the name again', () => {
  const form = { title: '' };
  const { unmount } = open(form);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Аванс' } });
  unmount();
  open(form);
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Аванс');
});
