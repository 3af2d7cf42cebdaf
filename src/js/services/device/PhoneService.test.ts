import { clipboard } from '@/platform/clipboard';
import { links } from '@/platform/links';
import { AnalyticsService } from '@/services/analytics';
import { PhoneService } from './PhoneService';
import { type ActionPhone, EActionsPhone } from './phoneActions';

jest.mock('@/services/toasts', () => ({
  localNotifyService: { showWarning: mockTell, showSuccess: mockTell },
}));

const happened: string[] = [];
async function mockTell(text: string) {
  happened.push(text);
}

beforeEach(() => {
  jest.restoreAllMocks();
  happened.length = 0;
  jest.spyOn(links, 'open').mockImplementation(mockTell);
  jest.spyOn(clipboard, 'write').mockImplementation(mockTell);
});

const act = (key: ActionPhone, phone?: string | null) =>
  PhoneService.openPhoneNumber({ key, phone, alias: 'bid' });

test.each<[ActionPhone, string, string[]]>([
  ['CALL', '+7 12-34', ['tel:+712-34']],
  ['COPY', '+7 12-34', ['+712-34', 'Текст скопирован!']],
  ['WHATSAPP', '+7 12-34', ['https://api.whatsapp.com/send?phone=+712-34']],
  ['VIBER', '+7 12+34', ['viber://chat?number=%2B712+34']],
  ['TELEGRAM', '+7 12-34', ['https://t.me/+712-34']],
  // The text of a record is escaped: it cannot add parameters to the link.
  ['WHATSAPP', '8 800&text=hi#', ['https://api.whatsapp.com/send?phone=8800%26text%3Dhi%23']],
])('%s with the number %s', async (key, phone, expected) => {
  await act(key, phone);
  expect(happened).toEqual(expected);
});

test('without a number every action says so and logs nothing', async () => {
  const log = jest.spyOn(AnalyticsService, 'logEvent');
  for (const key of Object.values(EActionsPhone)) await act(key, '');
  await PhoneService.copyPhone(null);
  expect(happened).toEqual(Array(6).fill('Нет телефона'));
  expect(log).not.toHaveBeenCalled();
});

test('a messenger that is not there', async () => {
  jest.spyOn(links, 'open').mockRejectedValue(new Error());
  await act('VIBER', '1');
  expect(happened).toEqual(['Не удалось открыть']);
});

test('a call is counted by three reports', async () => {
  const log = jest.spyOn(AnalyticsService, 'logEvent').mockImplementation(() => {});
  await act('CALL', '1');
  expect(log.mock.calls.map(([name, params]) => [name, params])).toEqual([
    ['call', { alias: 'bid', relation_alias: 'client' }],
    ['call', { alias: 'bid', relation_alias: undefined }],
    ['call', undefined],
  ]);
});
