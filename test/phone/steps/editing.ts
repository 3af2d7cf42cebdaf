import { Platform } from 'react-native';
import { back, fill, isSeen, openCard, pause, platform, press, see, until, views } from '../phone';

test('a contact’s group is edited and saved, and another is left by Back', async () => {
  openCard('contact', 1);
  await press('Изменить');
  await see('Редактировать');
  await press('Основное');
  await fill('Отчество', 'Константинович');
  await press('Сохранить');
  await see('Редактировать');
  const saved = await until('the save', () => platform.control.requests('/api/eav/contact/1', 'POST')[0]);
  expect(saved.body).toEqual({ _return_model: true, third_name: 'Константинович' });

  await press('Перс. данные');
  await see('Серия паспорта');
  await back();
  await see('Редактировать');
});

/** For each bar above the keyboard, the first input that names it (RCTInputAccessoryComponentView.mm). */
function inputsWithBar() {
  const seen = views();
  const inputs = seen.filter(({ type }) => type === 'TextInput');
  return seen
    .filter(({ type }) => type === 'RCTInputAccessoryView')
    .map(({ props }) => inputs.find((input) => input.props.inputAccessoryViewID === props.nativeID));
}

/** Moves a finger over the top screen, with the events of the responder system. */
async function swipe(from: number, to: number) {
  await until('the screen to stand', () => true);
  const frame = views().findLast(
    ({ props }) => props.onMoveShouldSetResponderCapture && props.onResponderGrant,
  );
  const event = (x: number, time: number) => {
    const touch = {
      touchActive: true,
      startPageX: from,
      startPageY: 400,
      currentPageX: x,
      currentPageY: 400,
      currentTimeStamp: time,
      previousPageX: from,
      previousPageY: 400,
      previousTimeStamp: 1,
    };
    const touchHistory = {
      touchBank: [touch],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
    };
    return { nativeEvent: { touches: [touch] }, touchHistory };
  };
  frame?.props.onStartShouldSetResponderCapture(event(from, 1));
  if (frame?.props.onMoveShouldSetResponderCapture(event(to, 2))) frame.props.onResponderGrant(event(to, 2));
}

describe('on an iPhone', () => {
  let system: { restore(): void };
  beforeEach(() => {
    system = jest.replaceProperty(Platform, 'OS', 'ios' as typeof Platform.OS);
    openCard('contact', 1);
  });
  afterEach(() => system.restore());

  test('a bar stands above the keyboard of every text field', async () => {
    await press('Изменить');
    await press('Основное');
    await see('Отчество');
    const inputs = inputsWithBar();
    expect(inputs.length).toBeGreaterThan(2);
    expect(new Set(inputs).size).toBe(inputs.length);
  });

  test('a swipe from the left edge goes back, with the question of Back', async () => {
    await press('Изменить');
    await press('Основное');
    await fill('Отчество', 'Ильич');
    // The fields start here, and the finger may hold the end of a selected text.
    await swipe(17, 200);
    await pause(200);
    expect(isSeen('Выйти')).toBe(false);
    await swipe(5, 100);
    await press('Выйти');
    await see('Перс. данные');
    await swipe(5, 100);
    await see('Изменить');
  });
});
