/*
 * Fills a conference with 1,000 messages and measures how fast a sent message appears and how the
 * long list scrolls. `takeAll` writes the messages through the platform's API before the dialog
 * opens, scrolls until the oldest are requested, and only then slows the processor and flings. Its
 * one result serves two measurements, which `of` picks apart.
 */
import type { Page } from '@playwright/test';
import type { RunningPlatform } from '../local-platform/listen';
import { flick } from '../test/journey';
import { pressUntil } from './inPage';
import { type Bench, frameTimes, type Measurement, onPage, PHONE } from './measure';

const MESSAGES = 1000;
const FLINGS = 12;
const ROW = '[data-chat-row]';

async function openDialog(page: Page) {
  await page.getByRole('tab', { name: 'Конференции' }).tap();
  await page.getByRole('button', { name: /^Воронцов Михаил/ }).tap();
  await page.locator(ROW).first().waitFor();
  await page.waitForTimeout(1500);
}

/** Writes messages of one to three lines, as people do. */
async function writeMany({ url, signIn }: RunningPlatform) {
  const headers = { authorization: `Bearer ${signIn().access_token}` };
  for (let one = 0; one < MESSAGES; one++) {
    // The number makes each text unique, and the remainder sets its length: message 4 has 4 % 3 +
    // 1 = 2 sentences.
    const message = `${one}. ${'Клиент подтвердил показ. '.repeat((one % 3) + 1)}`;
    const body = JSON.stringify({ message, file_ids: [] });
    // Each request is awaited before the next, so the messages are sent in the order of their
    // numbers.
    await fetch(`${url}/api/conference/1/send-message`, { method: 'POST', headers, body });
  }
}

/** 0 is the newest message, since the list is inverted, and 1 the oldest. */
const scrollTo = (page: Page, share: number) =>
  page.evaluate(
    ([row, to]) => {
      // The scrolling element is found by position, three levels above a row. A change in the
      // nesting of the rows breaks this.
      const list = document.querySelector(row)!.parentElement!.parentElement!.parentElement!;
      list.scrollTop = list.scrollHeight * to;
    },
    [ROW, share] as const,
  );

async function takeAll({ open }: Bench) {
  const { page, platform, close } = await open({ signedIn: true, slowed: 1 });
  await writeMany(platform);
  await openDialog(page);
  // The list counts as loaded once the platform has seen a request with an offset of 1,000 or
  // more, which lies past all messages written here.
  const isLoaded = () =>
    platform.control.requests('/messages').some(({ query }) => Number(query.offset) >= MESSAGES);
  while (!isLoaded()) {
    await scrollTo(page, 1);
    await page.waitForTimeout(50);
  }
  await scrollTo(page, 0.1);
  await page.waitForTimeout(1000);
  const session = await page.context().newCDPSession(page);
  // The page was opened at full speed to keep the loading short. The phone's speed applies from
  // here, so only the flings are slowed.
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE });
  const times = await frameTimes(page, async () => {
    for (let one = 0; one < FLINGS; one++) {
      await flick(page, 200, 200, 200, 700);
      await page.waitForTimeout(250);
    }
  });
  const rows = await page.locator(ROW).count();
  await close();
  // At 60 frames a second two frames last 33.3 ms, so a longer one has missed at least one
  // refresh. With 15 such frames among 300 the result is 5 %.
  return { rows, slowFrames: (100 * times.filter((time) => time > 33.4).length) / times.length };
}

/** Both measurements come from the same long scroll. */
const taken = new WeakMap<Bench, ReturnType<typeof takeAll>>();
const of = (name: 'rows' | 'slowFrames') => async (bench: Bench) => {
  // The promise is stored before it is awaited, so a second caller joins the same scroll, and a
  // failure reaches both measurements. More than one run would only return the same number again,
  // hence `runs: 1`.
  if (!taken.has(bench)) taken.set(bench, takeAll(bench));
  return (await taken.get(bench)!)[name];
};

const measurements: Measurement[] = [
  {
    name: 'Chat: a sent message is seen',
    unit: 'ms',
    goal: 100,
    take: onPage({ signedIn: true }, async (page) => {
      await openDialog(page);
      await page.getByRole('textbox', { name: 'Введите сообщение...' }).fill('Буду в 12:00');
      await page.waitForTimeout(500);
      const send = page.getByRole('button', { name: 'Отправить', exact: true });
      return (await pressUntil(send, '//*[@data-chat-row]//*[text()="Буду в 12:00"]')).after;
    }),
  },
  { name: 'Chat: messages in the page of 1,000 loaded', unit: 'rows', goal: 80, runs: 1, take: of('rows') },
  { name: 'Chat flung: frames over 33 ms', unit: '%', goal: 5, runs: 1, take: of('slowFrames') },
];

export default measurements;
