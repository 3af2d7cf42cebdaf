import { finishTyping, isTyping } from '@/platform/keyboard';
import { askBeforeLeaving } from '@/services/dialogs';
import { leave, leaveApp, type Unsaved, watchUnsaved } from '.';

jest.mock('@/services/dialogs', () => ({ askBeforeLeaving: jest.fn() }));
jest.mock('@/platform/keyboard', () => ({ isTyping: jest.fn(() => false), finishTyping: jest.fn() }));

const go = jest.fn();
const asked = jest.mocked(askBeforeLeaving);
beforeEach(() => jest.clearAllMocks());

const counts = () => ({ left: go.mock.calls.length, asked: asked.mock.calls.length });

test.each<{ case: string; unsaved: Unsaved; left: number; asked: number }>([
  { case: 'nothing that was typed', unsaved: { holds: () => false }, left: 1, asked: 0 },
  { case: 'something unsaved', unsaved: { holds: () => true }, left: 0, asked: 1 },
])('whoever leaves a screen with $case', async ({ unsaved, left, asked: questions }) => {
  const end = watchUnsaved({ componentId: 'form', ...unsaved });
  await leave('other', () => {});
  expect(counts()).toEqual({ left: 0, asked: 0 });
  await leave('form', go);
  expect(counts()).toEqual({ left, asked: questions });
  end();
});

test.each([
  { case: 'whose last field was still typed in', closes: false, asked: 1 },
  { case: 'that has closed by itself while the keyboard went', closes: true, asked: 0 },
])('whoever leaves a form $case loses nothing', async ({ closes, asked: questions }) => {
  let hasLastField = false;
  const end = watchUnsaved({ componentId: 'form', holds: () => hasLastField });
  jest.mocked(isTyping).mockReturnValueOnce(true);
  jest.mocked(finishTyping).mockImplementationOnce(async () => {
    hasLastField = true;
    if (closes) end();
  });
  await leave('form', go);
  expect(counts()).toEqual({ left: 0, asked: questions });
  end();
});

test('the whole app is left only after a question while any screen, or a draft without one, holds something', async () => {
  const ends = [{ componentId: 'hidden', holds: () => false }, { holds: () => true }].map(watchUnsaved);
  await leaveApp(go);
  expect(counts()).toEqual({ left: 0, asked: 1 });
  for (const end of ends) end();
  await leaveApp(go);
  expect(counts()).toEqual({ left: 1, asked: 1 });
});
