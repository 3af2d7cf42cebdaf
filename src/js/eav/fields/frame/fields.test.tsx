import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType, Profiler } from 'react';
import {
  AbstractFieldMoneyFormController,
  AbstractFieldNumberFormController,
  AbstractFieldPhoneFormController,
  AbstractFieldTextFormController,
  AbstractFilterFormController,
  BlockForFormsStore,
  DefaultBlocksOfFieldsStore,
  type FieldViewProps,
  FormChanges,
  type FormOptions,
  registerFieldViews,
} from '@/eav/forms';
import { NavigationService } from '@/services/navigation';
import { FormMoneyComponent } from '../money/FormMoneyComponent';
import { StandardMoneyComponent } from '../money/StandardMoneyComponent';
import { FormNumberComponent } from '../number/FormNumberComponent';
import { StandardNumberComponent } from '../number/StandardNumberComponent';
import { FormPhoneComponent } from '../phone/FormPhoneComponent';
import { StandardPhoneComponent } from '../phone/StandardPhoneComponent';
import { FormTextComponent } from '../text/FormTextComponent';
import { StandardTextComponent } from '../text/StandardTextComponent';
import { FieldsList } from './FieldsList';

const showModalize = jest.spyOn(NavigationService, 'showModalize').mockResolvedValue('sheet');
beforeEach(() => {
  jest.useFakeTimers();
  showModalize.mockClear();
});
afterEach(() => jest.useRealTimers());

const settings = {
  possible_code_phones: [
    { id: '+7', country: { title: 'Россия' } },
    { id: '+375', country: { title: 'Беларусь' } },
  ],
  currencies: [
    { iso_id: 'RUB', sign: '₽', title: 'Рубль' },
    { iso_id: 'USD', sign: '$', title: 'Доллар' },
  ],
};
const props = (formOptions: Partial<FormOptions> = {}, title = 'Поле') => {
  const appearance = { placeholder: 'Не заполнено', header: { title: { text: title } } };
  const given = { key: title, appearance, formOptions };
  const { formProps } = AbstractFilterFormController.getRandomConstructorProps(given);
  return { formProps: { ...formProps, originalConfig: { settings } as never } };
};
const text = (values: string[], options?: Partial<FormOptions>, title?: string) =>
  new AbstractFieldTextFormController({
    ...props(options, title),
    storeProps: { selectedItems: values.map((value) => ({ value })) },
  });
const number = (value: string, options?: Partial<FormOptions>, range?: { min: number; max: number }) =>
  new AbstractFieldNumberFormController({
    ...props({ type: 'integer', ...options }),
    storeProps: { value },
    range,
  });
const phone = (values: string[], options?: Partial<FormOptions>) =>
  new AbstractFieldPhoneFormController({
    ...props(options),
    storeProps: { selectedItems: values.map((value) => ({ value })) },
  });
const money = (value: string, options?: Partial<FormOptions>) =>
  new AbstractFieldMoneyFormController({ ...props(options), storeProps: { values: [{ value }] } });

function show<C extends AbstractFilterFormController>(
  View: ComponentType<FieldViewProps<never>>,
  controller: C,
) {
  const onUpdate = jest.fn();
  const Field = View as unknown as ComponentType<FieldViewProps<C>>;
  render(<Field controller={controller} onUpdate={onUpdate} />);
  return onUpdate;
}

const inputs = () => screen.getAllByRole<HTMLInputElement>('textbox');
const input = () => inputs()[0]!;
const type = (value: string, target = input()) => fireEvent.change(target, { target: { value } });
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const leave = (target = input()) => act(() => target.blur());
const enter = (target = input()) => act(() => target.focus());
const button = (name: string | RegExp) => screen.getByRole('button', { name });

describe.each([
  ['under its title', StandardTextComponent],
  ['under a floating label', FormTextComponent],
])('a text %s', (_, View) => {
  test('belongs to the input until it is left, and is told of once', () => {
    const controller = text(['было']);
    const [row] = controller.store.selectedItems;
    const onUpdate = show(View, controller);
    act(() => row!.setValue('извне'));
    expect(input().value).toBe('извне');

    enter();
    type('набрано');
    act(() => row!.setValue('извне ещё раз'));
    expect([input().value, row!.value]).toEqual(['набрано', 'извне ещё раз']);
    leave();
    expect(row!.value).toBe('набрано');
    enter();
    leave();
    wait(199);
    expect(onUpdate).not.toHaveBeenCalled();
    wait(1);
    expect(onUpdate.mock.calls).toEqual([[{ external_id: 'Поле', values: [row] }]]);
  });

  test('a read-only one takes no typing', () => {
    show(View, text(['было'], { editable: false }));
    expect(input().readOnly).toBe(true);
  });
});

test('a text under its title edits the first of several, and hides its error once it is left', () => {
  const controller = text(['один', 'два'], { multiple: true });
  show(StandardTextComponent, controller);
  expect(inputs()).toHaveLength(1);
  act(() => controller.setError('Плохо'));
  expect(screen.getByRole('alert').textContent).toBe('*Плохо');
  enter();
  leave();
  expect(screen.queryByRole('alert')).toBeNull();
  act(() => controller.setError('Плохо'));
  expect(screen.getByRole('alert')).toBeTruthy();
});

describe('a field of several texts', () => {
  test('adds and deletes rows, one report for each press', () => {
    const controller = text(['один', 'два', 'три'], { multiple: true });
    const onUpdate = show(FormTextComponent, controller);
    fireEvent.click(screen.getAllByRole('button', { name: 'Удалить: Поле' })[0]!);
    wait(200);
    expect(inputs().map(({ value }) => value)).toEqual(['один', 'три']);
    fireEvent.click(button('Добавить: Поле'));
    wait(200);
    expect(inputs()).toHaveLength(3);
    expect(onUpdate.mock.calls.map(([{ values }]) => values.length)).toEqual([2, 3]);
  });

  test('shows a message only under its last row', () => {
    const controller = text(['', ''], { multiple: true });
    show(FormTextComponent, controller);
    act(() => controller.setError({ 0: 'Первая' }));
    expect(screen.queryByRole('alert')).toBeNull();
    act(() => controller.setError({ 1: 'Вторая' }));
    expect(screen.getByRole('alert').textContent).toBe('Вторая');
  });
});

describe.each([
  ['under its title', StandardNumberComponent],
  ['under a floating label', FormNumberComponent],
])('a number %s', (_, View) => {
  test('keeps its zeros while the first digit is replaced', () => {
    show(View, number('500000'));
    type('00 000');
    expect(input().value).toBe('00 000');
    type('700 000');
    expect(input().value).toBe('700 000');
    type('012');
    expect(input().value).toBe('12');
  });

  test('is shaped while it is typed, and told of when shown, when left and when set from outside', () => {
    const controller = number('5');
    const onUpdate = show(View, controller);
    const told = () => onUpdate.mock.calls.splice(0).map(([{ values }]) => values);
    wait(800);
    expect(told()).toEqual([['5']]);
    enter();
    expect(controller.isFocused).toBe(true);
    type('1a234');
    wait(5000);
    expect([input().value, told()]).toEqual(['1 234', []]);
    leave();
    expect(controller.isFocused).toBe(false);
    wait(800);
    expect(told()).toEqual([['1 234']]);
    act(() => controller.store.setValue('7'));
    wait(800);
    expect(told()).toEqual([['7']]);
  });
});

test('a number is emptied by its icon, which only a filled and editable field has', () => {
  const controller = number('5');
  const onUpdate = show(StandardNumberComponent, controller);
  wait(800);
  fireEvent.click(button('Очистить'));
  wait(800);
  expect(onUpdate.mock.calls.map(([{ values }]) => values)).toEqual([['5'], ['']]);
  expect(screen.queryByRole('button', { name: 'Очистить' })).toBeNull();
  cleanup();
  show(StandardNumberComponent, number('5', { editable: false }));
  expect(screen.queryByRole('button', { name: 'Очистить' })).toBeNull();
});

test.each([
  { range: { min: 1000, max: 50000 }, typed: '1000000', left: '50 000', slider: true },
  { range: { min: 1000, max: 50000 }, typed: '', left: '1 000', slider: true },
  { range: { min: 0, max: 0 }, typed: '12', left: '0', slider: false },
  { range: undefined, typed: '1000000', left: '1 000 000', slider: false },
])('a number within $range: "$typed" becomes "$left"', ({ range, typed, left, slider }) => {
  const controller = number('2000', {}, range);
  show(FormNumberComponent, controller);
  enter();
  type(typed);
  leave();
  expect([input().value, screen.queryByRole('slider') !== null]).toEqual([left, slider]);
});

test('a slider is at the number of its field, and changes it', () => {
  const controller = number('1200000', {}, { min: 0, max: 2000000 });
  show(FormNumberComponent, controller);
  const slider = screen.getByRole('slider');
  expect(slider.getAttribute('aria-valuenow')).toBe('1200000');
  fireEvent.keyDown(slider, { key: 'ArrowRight' });
  expect(input().value).toBe('1 200 001');
});

describe.each([
  ['under their title', StandardPhoneComponent, 'Удалить телефон', /Добавить телефон/],
  ['under floating labels', FormPhoneComponent, 'Удалить: Поле', 'Добавить: Поле'],
])('phones %s', (_, View, remove, add) => {
  test('are grouped while they are typed and told of once, all rows together', () => {
    const controller = phone(['']);
    const onUpdate = show(View, controller);
    act(() => controller.setError('Это поле должно быть заполнено'));
    enter();
    type('999');
    type('9991234567');
    leave();
    wait(200);
    expect([input().value, screen.queryByRole('alert')]).toEqual(['(999)-123-45-67', null]);
    expect(onUpdate.mock.calls).toEqual([[{ external_id: 'Поле', values: controller.store.selectedItems }]]);
  });

  test('can be added and deleted, but for the first', () => {
    const controller = phone(['9991234567'], { multiple: true });
    const onUpdate = show(View, controller);
    expect(screen.queryByRole('button', { name: remove })).toBeNull();
    fireEvent.click(button(add));
    fireEvent.click(button(add));
    expect(screen.getAllByRole('button', { name: remove })).toHaveLength(2);
    fireEvent.click(screen.getAllByRole('button', { name: remove })[0]!);
    wait(200);
    expect(inputs()).toHaveLength(2);
    expect(onUpdate).toHaveBeenCalledTimes(1);
  });

  test('take another country from the sheet, unless they are read-only', () => {
    const controller = phone(['9991234567']);
    const onUpdate = show(View, controller);
    fireEvent.click(button(/Код страны/));
    const { passProps } = showModalize.mock.calls[0]![0] as never as {
      passProps: { selectedKeys: Set<string>; onKeySelected(key: string): void };
    };
    expect([...passProps.selectedKeys]).toEqual(['+7']);
    act(() => passProps.onKeySelected('+375'));
    wait(200);
    expect([controller.store.selectedItems[0]!.code.id, onUpdate.mock.calls.length]).toEqual(['+375', 1]);
    cleanup();
    show(View, phone(['9991234567'], { editable: false }));
    fireEvent.click(button(/Код страны/));
    expect([showModalize.mock.calls.length, input().readOnly]).toEqual([1, true]);
  });
});

describe.each([
  ['under its title', StandardMoneyComponent, 0],
  ['under a floating label', FormMoneyComponent, 1],
])('an amount %s', (_, View, toldWhenShown) => {
  test('is shaped while it is typed and told of when it is left', () => {
    const controller = money('');
    const onUpdate = show(View, controller);
    wait(800);
    expect(onUpdate).toHaveBeenCalledTimes(toldWhenShown);
    act(() => controller.setError('Это поле должно быть заполнено'));
    enter();
    type('1000000,555 руб');
    wait(5000);
    expect([input().value, onUpdate.mock.calls.length]).toEqual(['1 000 000.55', toldWhenShown]);
    leave();
    expect(screen.queryByRole('alert')).toBeNull();
    wait(800);
    expect(onUpdate.mock.calls.slice(toldWhenShown)).toEqual([[{ external_id: 'Поле', values: [] }]]);
  });

  test('takes another currency from the sheet', () => {
    const controller = money('5');
    const onUpdate = show(View, controller);
    fireEvent.click(button('Валюта: Рубль'));
    const { passProps } = showModalize.mock.calls[0]![0] as never as {
      passProps: { onKeySelected(key: string): void };
    };
    act(() => passProps.onKeySelected('USD'));
    wait(800);
    expect([screen.getByText('$') !== null, onUpdate.mock.calls.length]).toEqual([true, 1]);
  });
});

test('a currency without a sign shows dots, and none at all nothing', () => {
  const controller = money('5');
  show(StandardMoneyComponent, controller);
  act(() => controller.store.selectedItems[0]!.setCurrency({ iso_id: 'XXX', title: 'Иная' }));
  expect(button('Валюта: Иная').textContent).toBe('...');
  act(() => controller.store.selectedItems[0]!.setCurrency({ iso_id: 'EMPTY', sign: '', title: '' }));
  expect(button(/Валюта/).textContent).toBe('');
});

test('in a form, a key and what it changes redraw its field alone', async () => {
  const drawn = jest.fn();
  const watched = ({ controller, ...rest }: FieldViewProps<AbstractFieldTextFormController>) => (
    <Profiler id={controller.key} onRender={drawn}>
      <StandardTextComponent controller={controller} {...rest} />
    </Profiler>
  );
  registerFieldViews({ StandardTextComponent: watched });
  const fields = ['Имя', 'Отчество', 'Фамилия'].map((title) => {
    const field = text([''], {}, title);
    field.Component = 'StandardTextComponent';
    return field;
  });
  const store = new DefaultBlocksOfFieldsStore([{ key: '0', blocks: new BlockForFormsStore(fields) }]);
  const changes = new FormChanges(store);
  render(<FieldsList fields={fields} onUpdate={changes.onUpdate} />);
  const target = screen.getByRole<HTMLInputElement>('textbox', { name: 'Отчество' });
  drawn.mockClear();
  enter(target);
  type('Ильич', target);
  leave(target);
  wait(200);
  await act(async () => {});
  expect(changes.didChange).toBe(true);
  expect(new Set(drawn.mock.calls.map(([id]) => id))).toEqual(new Set(['Отчество']));
});
