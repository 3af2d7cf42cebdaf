import { act, fireEvent, render, screen } from '@testing-library/react';
import { AbstractFieldAddressFormController } from '@/eav/forms';
import { NavigationService } from '@/services/navigation';
import { StandardAddressComponent } from './StandardAddressComponent';

const station = (id: number, name: string, metroMain: boolean) => ({
  id,
  name,
  metroMain,
  metroMinute: 5,
  metroMinuteOnWhat: 'Пешком',
  isFoot: true,
});

function show({ editable, has_metro = true }: { editable: boolean; has_metro?: boolean }) {
  const address = {
    coordinates: { lat: 55, lng: 37 },
    geo_id: 1,
    geo_type: 'house',
    has_metro,
    text: 'Тверская улица, 12',
    underground: [station(1, 'Тверская', true), station(2, 'Маяковская', false)],
  };
  const controller = new AbstractFieldAddressFormController({
    ...AbstractFieldAddressFormController.getRandomConstructorProps({
      key: 'address',
      formOptions: { editable },
    }),
    storeProps: { selectedItems: [address] },
  });
  const onUpdate = jest.fn();
  render(<StandardAddressComponent controller={controller} onUpdate={onUpdate} />);
  const rows = () =>
    controller.UndergroundsStore.items.map(
      ({ undergroundInfo, metroMinuteOnWhat, metroMain }) =>
        `${undergroundInfo?.name ?? '—'} ${metroMinuteOnWhat}${metroMain ? ' *' : ''}`,
    );
  return { rows, onUpdate };
}

const opened = jest.spyOn(NavigationService, 'showModalize').mockResolvedValue('sheet');
const openedModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('modal');

const pressEverything = () => {
  for (const text of ['Тверская улица, 12', 'Тверская', 'Добавить метро'])
    fireEvent.click(screen.getByText(text));
  fireEvent.click(screen.getAllByText('Пешком')[0]!);
  fireEvent.click(screen.getAllByText('Основная станция')[1]!);
  fireEvent.click(screen.getAllByText('Удалить')[0]!);
};

test('metro stations are marked, added and deleted', () => {
  const { rows, onUpdate } = show({ editable: true });
  pressEverything();
  expect(rows()).toEqual(['Маяковская Пешком *', '— Пешком']);
  expect(onUpdate).toHaveBeenCalledTimes(3);
  expect([openedModal.mock.calls.length, opened.mock.calls.length]).toEqual([2, 1]);

  fireEvent.click(screen.getAllByText('Пешком')[0]!);
  const { onKeySelected } = opened.mock.lastCall![0].passProps as { onKeySelected: (key: string) => void };
  act(() => onKeySelected('bus'));
  expect(rows()).toEqual(['Маяковская Транспорт *', '— Пешком']);
});

test('nothing of a field that may only be read reacts', () => {
  opened.mockClear();
  openedModal.mockClear();
  const { rows, onUpdate } = show({ editable: false });
  pressEverything();
  expect(rows()).toEqual(['Тверская Пешком *', 'Маяковская Пешком']);
  for (const call of [onUpdate, opened, openedModal]) expect(call).not.toHaveBeenCalled();
});

test('a place without metro shows no stations, whatever it has', () => {
  show({ editable: true, has_metro: false });
  expect(screen.queryByText('Добавить метро')).toBeNull();
});
