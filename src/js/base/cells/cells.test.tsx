import { fireEvent, render, screen } from '@testing-library/react';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell, DefaultOptionCell } from '.';

test('a button at the side of a cell presses on its own', () => {
  const cell = jest.fn();
  const side = jest.fn();
  render(
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      Text={{ title: 'Игорь Ветров' }}
      Right={{ Icon: { name: 'MoreVertical' }, onPress: side }}
      onPress={cell}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Еще' }));
  expect([side.mock.calls.length, cell.mock.calls.length]).toEqual([1, 0]);
  fireEvent.click(screen.getByText('Игорь Ветров'));
  expect([side.mock.calls.length, cell.mock.calls.length]).toEqual([1, 1]);
});

test('a side that is a function gets the state and the look meant for it', () => {
  const left = jest.fn(() => null);
  const look = { Left: { iconProps: { Stroke: 'red' } } };
  render(<DefaultCell stateAppearances={{ default: {}, focused: look }} state="focused" Left={left} />);
  expect(left).toHaveBeenCalledWith({ state: 'focused', appearance: look.Left });
});

test('of a chosen option only the cross reacts', () => {
  const row = jest.fn();
  const cross = jest.fn();
  render(
    <DefaultOptionCell
      Text={{ title: 'Ким Анна' }}
      couldDelete
      onPress={row}
      onIconPress={cross}
      testID="person"
    />,
  );
  fireEvent.click(screen.getByText('Ким Анна'));
  expect(row).not.toHaveBeenCalled();

  const button = screen.getByRole('button', { name: 'Убрать' });
  fireEvent.click(button);
  expect(cross).toHaveBeenCalledTimes(1);
  expect(button.dataset.testid).toBe('person_delete');
  // If the row had `aria-disabled`, the cross inside it would count as disabled, too.
  expect(button.closest('[aria-disabled]')).toBeNull();
});
