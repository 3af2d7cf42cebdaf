import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { observer } from 'mobx-react-lite';
import { Text } from '@/base/text';
import { StackSectionsItemsStore } from '@/components/selection';
import { AbstractFilterFormController, TextFieldStore } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';
import {
  applyWaitingToggles,
  FilterFieldCell,
  type FilterFieldCellProps,
  removeAction,
  useChipTitle,
  useLayoutReport,
} from '.';
import { StandartFilterTextComponent } from './StandartFilterTextComponent';
import { WrapSelectableChips } from './WrapSelectableChips';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const button = (name: string) => screen.queryByRole('button', { name });

describe('a cell', () => {
  const show = (props: Partial<FilterFieldCellProps>) => {
    const [onPress, clear, remove] = [jest.fn(), jest.fn(), jest.fn()];
    render(
      <FilterFieldCell
        header={{ title: { text: 'Агент' }, clear: { onPress: clear } }}
        showHeader
        selected
        selectableRightProps={{ ...removeAction(remove), 'aria-label': 'Убрать' }}
        onPress={onPress}
        {...props}
      >
        <Text>Соколова</Text>
      </FilterFieldCell>,
    );
    fireEvent.click(screen.getByText('Соколова'));
    if (button('Очистить')) fireEvent.click(button('Очистить')!);
    fireEvent.click(button('Убрать')!);
    return [onPress, clear, remove].map(({ mock }) => mock.calls.length);
  };

  test.each([
    { case: 'an editable one', props: { editable: true }, pressed: [1, 1, 1] },
    { case: 'a read-only one', props: { editable: false }, pressed: [0, 0, 1] },
    { case: 'one that only shows', props: { editable: true, pressable: false }, pressed: [0, 1, 1] },
  ])('$case takes presses of itself, its link and its icon: $pressed', ({ props, pressed }) => {
    expect(show(props)).toEqual(pressed);
  });

  test('shows a required and wrong field by its title', () => {
    show({ editable: true, required: true, state: 'error' });
    const title = screen.getByText('Агент');
    expect([title.textContent, getComputedStyle(title).color]).toEqual(['Агент*', 'rgb(230, 60, 53)']);
  });
});

test('a burst of layouts is told of once, with the last', () => {
  const onLayout = jest.fn();
  const { result } = renderHook(() => useLayoutReport(onLayout));
  const at = (y: number) => ({ nativeEvent: { layout: { x: 0, y, width: 390, height: 60 } } });
  for (const y of [1, 2, 3]) result.current(at(y));
  wait(500);
  expect(onLayout.mock.calls).toEqual([[at(3).nativeEvent.layout]]);
});

test('a field that takes the place of another learns its layout, of which the view reports nothing new', () => {
  const { result, rerender } = renderHook(useLayoutReport, { initialProps: jest.fn() });
  const layout = { x: 0, y: 8, width: 390, height: 60 };
  result.current({ nativeEvent: { layout } });
  const next = jest.fn();
  rerender(next);
  expect(next.mock.calls).toEqual([[layout]]);
});

const props = (key: string) =>
  AbstractFilterFormController.getRandomConstructorProps({
    key,
    appearance: { placeholder: 'Потребность', header: { title: { text: 'Потребность' } } },
  });

const needs = ['Покупка', 'Аренда', 'Продажа'];
const choice = (...selectedItems: string[]) => {
  const store = new StackSectionsItemsStore({
    sections: [{ key: '0', data: needs }],
    selectedItems,
    getKey: (item: string) => item,
    getTitle: (item: string) => item,
  });
  return new AbstractFilterFormController(props('need'), store);
};

describe('the choices of a field as chips', () => {
  const show = (controller: ReturnType<typeof choice>) => {
    const onUpdate = jest.fn();
    render(
      <EavPageContext value={{ page: 'filter', onUpdate }}>
        <WrapSelectableChips controller={controller} />
      </EavPageContext>,
    );
    return onUpdate;
  };
  const chip = (name: string) => screen.getByRole('checkbox', { name });
  const marked = () => needs.filter((name) => chip(name).getAttribute('aria-checked') === 'true');

  test('a tap shows at once, reaches the field after a pause and the page after another', () => {
    const controller = choice('Аренда');
    const onUpdate = show(controller);
    fireEvent.click(chip('Покупка'));
    expect([marked(), controller.store.selectedItems]).toEqual([['Покупка', 'Аренда'], ['Аренда']]);
    wait(301);
    expect(controller.store.selectedItems).toEqual(['Аренда', 'Покупка']);
    expect(onUpdate).not.toHaveBeenCalled();
    wait(401);
    expect(onUpdate.mock.calls).toEqual([[{ external_id: 'need', values: ['Аренда', 'Покупка'] }]]);
  });

  test('a second tap takes the first one back', () => {
    const controller = choice();
    show(controller);
    fireEvent.click(chip('Покупка'));
    wait(200);
    fireEvent.click(chip('Покупка'));
    wait(1000);
    expect([marked(), controller.store.selectedItems]).toEqual([[], []]);
  });

  test('who needs the field sooner gets the taps that wait, once', () => {
    const controller = choice();
    show(controller);
    fireEvent.click(chip('Покупка'));
    act(applyWaitingToggles);
    expect(controller.store.selectedItems).toEqual(['Покупка']);
    act(() => controller.store.clear());
    wait(1000);
    expect([marked(), controller.store.selectedItems]).toEqual([[], []]);
  });

  test('the link takes all of them back, also those that wait', () => {
    const controller = choice('Аренда');
    const onUpdate = show(controller);
    fireEvent.click(chip('Покупка'));
    fireEvent.click(button('Очистить')!);
    wait(1000);
    expect([marked(), controller.store.selectedItems, button('Очистить')]).toEqual([[], [], null]);
    expect(onUpdate.mock.calls.at(-1)).toEqual([{ external_id: 'need', values: [] }]);
  });

  test('a read-only field takes no taps', () => {
    const controller = choice();
    controller.setEditable(false);
    show(controller);
    fireEvent.click(chip('Покупка'));
    wait(1000);
    expect([marked(), controller.store.selectedItems]).toEqual([[], []]);
  });
});

test.each([
  [[], 'Потребность'],
  [['Аренда'], 'Аренда'],
  [needs, 'Покупка, еще 2'],
])('a chip above a list says of %j: "%s"', (chosen, title) => {
  const Title = observer(() => <Text>{useChipTitle({ controller: choice(...chosen) }).title}</Text>);
  render(<Title />);
  expect(screen.getByText(title)).toBeTruthy();
});

test('a filter by text shows its title and its icon once there is a text, and tells the page after a pause', () => {
  const controller = new AbstractFilterFormController(props('id'), new TextFieldStore());
  const onUpdate = jest.fn();
  render(
    <EavPageContext value={{ page: 'filter', onUpdate }}>
      <StandartFilterTextComponent controller={controller} />
    </EavPageContext>,
  );
  const input = screen.getByRole<HTMLInputElement>('textbox');
  const seen = () => [screen.queryByText('Потребность') !== null, button('Очистить') !== null];
  expect([input.placeholder, ...seen()]).toEqual(['Потребность', false, false]);
  for (const value of ['4', '48', '482']) fireEvent.change(input, { target: { value } });
  expect([controller.store.value, ...seen()]).toEqual(['482', true, true]);
  wait(800);
  fireEvent.click(button('Очистить')!);
  wait(800);
  expect([controller.store.value, ...seen()]).toEqual(['', false, false]);
  expect(onUpdate.mock.calls.map(([{ values }]) => values)).toEqual([['482'], ['']]);
});
