import { fireEvent, render, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { dayjs } from '@/utils/dates';
import { DateTextInput } from './inputs';

test('late in the evening today is still today, though it is tomorrow already in Moscow', () => {
  jest.useFakeTimers({ now: new Date('2026-12-30T23:30:00+02:00') });
  runInAction(() => Object.assign(mainUserInfoStore, { timezone: 'Europe/Kaliningrad' }));
  const onChange = jest.fn();
  render(<DateTextInput value={undefined} onChange={onChange} />);
  const input = screen.getByLabelText('Дата');
  fireEvent.change(input, { target: { value: '30' } });
  fireEvent.blur(input);
  expect(dayjs(onChange.mock.lastCall?.[0]).format('DD.MM.YYYY')).toBe('30.12.2026');
  jest.useRealTimers();
});
