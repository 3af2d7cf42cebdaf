import type { Page } from '@playwright/test';
import { tomorrow } from './clock';
import { agent, button, expect, goBack, input, openStory, press, signIn, test } from './journey';

const seen = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

/** Adds a result, and tomorrow as the next contact. */
async function addResult(page: Page, at: string, text: string) {
  const day = tomorrow();
  await page.getByTestId('result_contact_date').pressSequentially(day.replaceAll('.', ''));
  const time = page.getByTestId('result_contact_time');
  await time.pressSequentially(at.replace(/^0|:/g, ''));
  // After a complete time the focus moves to the text. When it returns, the time is selected.
  await expect(page.getByTestId('result_contact_text')).toBeFocused();
  await time.focus();
  const selected = () =>
    time.evaluate((input: HTMLInputElement) => input.selectionEnd! - input.selectionStart!);
  await expect.poll(selected).toBe(at.length);
  // Types a digit in the middle again: the digits after it must keep their places.
  for (const key of ['End', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace', at[1]!])
    await time.press(key);
  await page.getByTestId('result_contact_text').fill(text);
  await press(page, 'Применить');
  await expect(seen(page, `Результат добавлен. Следующая дата контакта ${day} в ${at}`)).toBeVisible();
}

test.describe('on a phone two hours east of the user', () => {
  test.use({ timezoneId: 'Asia/Yekaterinburg', viewport: { width: 320, height: 640 } });

  test('a bid gets results from its list and its card, and is closed with success', async ({
    signedPage: page,
    platform,
  }) => {
    const { control } = platform;
    await page.getByRole('tab', { name: 'Меню' }).tap();
    await press(page, 'Заявки');
    await press(page, 'Результат');
    await addResult(page, '14:30', 'Ждёт одобрения ипотеки');
    await press(page, /\+7\d{10}/);
    await expect(seen(page, 'Ждёт одобрения ипотеки')).toBeVisible();
    await press(page, 'Добавить результат');
    await addResult(page, '09:15', 'Ипотеку одобрили, выходим на сделку');
    await expect(seen(page, /^(Завтра|Сегодня), 09:15$/)).toBeVisible();

    await press(page, 'Еще');
    await press(page, 'Закрыть с успехом');
    await press(page, /^Подписание акта/);
    await press(page, 'Применить');
    await press(page, 'Готово');
    await expect(seen(page, 'Сделка завершена').first()).toBeVisible();

    // Whoever adds the revenue later deletes neither the day of the act nor what a colleague has planned since.
    const bid = control.requests('/api/eav/bid/', 'POST').at(-1)!.path;
    const planned = '2027-02-01T12:00:00+03:00';
    await fetch(platform.url + bid, {
      method: 'POST',
      headers: { authorization: `Bearer ${platform.signIn('company@example.ru').access_token}` },
      body: JSON.stringify({ date_deal_plan: planned }),
    });
    await press(page, 'Еще');
    await press(page, 'Закрыть с успехом');
    await input(page, 'Плановый вал').fill('500000');
    await press(page, 'Готово');
    await expect(input(page, 'Плановый вал')).toBeHidden();

    const sent = control.requests('/api/eav/bid/', 'POST').filter(({ path }) => /\d$/.test(path));
    expect(sent.map(({ body }) => body)).toEqual([
      expect.objectContaining({ date_next_contact: expect.stringMatching(/T14:30:00\+03:00$/) }),
      expect.objectContaining({ date_next_contact: expect.stringMatching(/T09:15:00\+03:00$/) }),
      { _return_model: true, date_deal_plan: null, date_sign_act: expect.any(String), shaft_plan: null },
      { date_deal_plan: planned },
      {
        _return_model: true,
        date_deal_plan: expect.stringContaining('2027-02-01T12:00:00'),
        date_sign_act: expect.any(String),
        shaft_plan: { currency_id: 'RUB', value: '500000' },
      },
    ]);

    await page.goto(sent[0]!.path.replace('/api/eav', ''));
    await expect(seen(page, 'Сделка завершена').first()).toBeVisible();
    await expect(seen(page, /^(Завтра|Сегодня), 09:15$/)).toBeVisible();
  });
});

test('calls play one at a time, faster and to their end, and fall silent with their card', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const sounds: HTMLMediaElement[] = [];
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      sounds.push(this);
      return play.call(this);
    };
    Object.assign(window, {
      heard: () => sounds.filter((one) => !one.paused).map((one) => one.playbackRate),
    });
  });
  const heard = () => expect.poll(() => page.evaluate('heard()'));
  await page.goto('/bid/14');
  await signIn(page, agent);
  const calls = page.getByTestId('call_record');
  // The calls are loaded after the card, and fold its list again.
  const unfold = button(page, 'Показать все результаты');
  await expect(async () => {
    if (await unfold.isVisible()) await unfold.tap();
    expect(await calls.count()).toBe(3);
  }).toPass();
  // One of four seconds, and one of more than a minute.
  const [one, other] = [calls.nth(1), calls.nth(2)];
  const play = (call: typeof one) => call.getByRole('button', { name: 'Прослушать звонок' }).tap();

  // Only the recordings, which have a timestamp in their address. Photos of people have none.
  await page.route(/\/api\/upload\/\d+\?timestamp=/, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await play(one);
  await expect(one).toContainText('Ошибка загрузки');
  await play(other);
  await other.getByRole('button', { name: 'Скорость 1X' }).tap();
  await heard().toEqual([1.5]);

  await play(one);
  await heard().toEqual([1]);
  await expect(other).toHaveText('00:001X');
  await expect(one).toContainText(/00:0[1-4]/);
  await expect(button(page, 'Пауза')).toHaveCount(0);

  await play(other);
  await heard().toEqual([1]);
  await goBack(page);
  await heard().toEqual([]);
});

test.describe('from the catalogue', () => {
  test.use({ environment: 'development' });

  test('a bid for another city goes to whoever answers for it', async ({
    signedPage: page,
    platform: { control },
  }) => {
    await openStory(page, 'InterregionalBid');
    await press(page, 'Создать заявку');
    await page.getByRole('textbox', { name: 'Примечание' }).fill('Для себя');
    await page.getByRole('switch').tap();
    await expect(seen(page, 'Выберите город, в который хотите передать заявку')).toBeVisible();
    await expect(button(page, 'Создать')).toHaveCount(0);
    await press(page, /^Город/);
    await page.getByTestId('bottom_sheet_items_picker_text_input').fill('Санкт');
    await press(page, /Санкт-Петербург/);

    await press(page, 'Развернуть');
    await expect(seen(page, /останется доступ к этой Заявке/)).toBeVisible();
    await press(page, /^Потребность/);
    await press(page, 'Купить');
    await press(page, 'Создать');
    await expect(seen(page, 'Результаты контактов')).toBeVisible();
    const person = (relation_id: number) => ({ relation_alias: 'users', relation_id });
    expect(control.requests('/api/eav/bid/create').map(({ body }) => body)).toEqual([
      {
        interregion_city: { relation_alias: 'city', relation_id: 2 },
        agent: person(14),
        kicker: [person(14), person(21)],
        need: expect.objectContaining({ relation_id: 3 }),
        ad_channel: { relation_alias: 'source', relation_id: 118 },
        date_next_contact: null,
        date_deal_plan: null,
      },
    ]);
  });
});
