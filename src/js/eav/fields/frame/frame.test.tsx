import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { AbstractFilterFormController } from '@/eav/forms';
import { NavigationService } from '@/services/navigation';
import { DefaultFieldCell, FloatingLabelContainer } from '.';

const controller = (options: { editable?: boolean; required?: boolean } = {}, error?: string) => {
  const { formProps } = AbstractFilterFormController.getRandomConstructorProps({
    key: 'floor',
    appearance: { hint: 'Считая с первого' },
    formOptions: options,
  });
  const made = new AbstractFilterFormController({ formProps });
  made.setError(error);
  return made;
};

test.each<[string, Partial<ComponentProps<typeof DefaultFieldCell>>, string | undefined]>([
  ['its field’s error', {}, 'Плохо'],
  ['a message of its own instead', { customErrorMessage: 'Хуже' }, 'Хуже'],
  ['nothing for an empty message of its own', { customErrorMessage: '' }, undefined],
  ['nothing when errors are ignored', { customErrorMessage: 'Хуже', isIgnoreError: true }, undefined],
])('a cell shows %s', (_, props, shown) => {
  render(<DefaultFieldCell model={controller({}, 'Плохо')} {...props} />);
  expect(screen.queryByRole('alert')?.textContent).toBe(shown);
});

test('a read-only cell takes no presses, but still opens its hint', () => {
  const showModalize = jest.spyOn(NavigationService, 'showModalize').mockResolvedValue('sheet');
  const onPress = jest.fn();
  render(<DefaultFieldCell testID="cell" model={controller({ editable: false })} onPress={onPress} />);
  fireEvent.click(screen.getByTestId('cell'));
  fireEvent.click(screen.getByRole('button', { name: 'Подсказка' }));
  expect(onPress).not.toHaveBeenCalled();
  expect(showModalize.mock.calls.map(([sheet]) => sheet.passProps)).toEqual([
    { title: { text: 'Считая с первого' } },
  ]);
});

test('a label rises above the value, and names a required field', () => {
  const label = (isRaised: boolean) => (
    <FloatingLabelContainer label="Этаж" isRaised={isRaised} controller={controller({ required: true })} />
  );
  const { rerender } = render(label(false));
  const look = () => {
    const { top, fontSize } = getComputedStyle(screen.getByText('Этаж'));
    return [top, fontSize, screen.getByText('Этаж').textContent];
  };
  expect(look()).toEqual(['6px', '14px', 'Этаж *']);
  rerender(label(true));
  expect(look()).toEqual(['0px', '11px', 'Этаж *']);
});
