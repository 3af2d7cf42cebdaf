import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { NavigationService } from '@/services/navigation';
import { NetworkService } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import GroupCreationPage from './GroupCreationPage';

test('a group that comes back without its record is made once, and said to be', async () => {
  const asked = jest.spyOn(NetworkService.prototype, 'fetch').mockResolvedValue({ data: null });
  const closed = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const told = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  const onNewConference = jest.fn();
  const selectedUsers = [{ id: 2, title: 'Воронцов Михаил' }];
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <GroupCreationPage componentId="group" {...{ form: { title: '' }, selectedUsers, onNewConference }} />
    </SafeAreaInsetsContext>,
  );
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Аванс' } });
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Создать группу' }));
  press();
  await waitFor(() => expect(closed).toHaveBeenCalledWith('group'));
  press();
  expect(asked.mock.calls.filter(([{ method }]) => method === 'POST')).toHaveLength(1);
  expect(told).toHaveBeenCalledWith({ type: 'success', text: 'Группа создана' });
  expect(onNewConference).not.toHaveBeenCalled();
});
