import { fireEvent, render, screen } from '@testing-library/react';
import { observer } from 'mobx-react-lite';
import {
  AbstractFieldTextFormController,
  AbstractFilterFormController,
  type FieldViewProps,
  registerFieldViews,
} from '@/eav/forms';
import { toBottomSheetFormsModalize } from '@/eav/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BlockFlatFieldViewer, type BlockFlatFieldViewerProps } from './BlockFlatFieldViewer';

jest.mock('@/eav/navigation', () => ({
  ...jest.requireActual('@/eav/navigation'),
  toBottomSheetFormsModalize: jest.fn(),
}));

const Field = observer(({ controller, onUpdate }: FieldViewProps<AbstractFieldTextFormController>) => (
  <button
    type="button"
    onClick={() => {
      controller.store.selectedItems[0]!.setValue('новое');
      onUpdate?.({ external_id: controller.fieldOptions.external_id, values: [] });
    }}
  >
    {controller.key}
  </button>
));
registerFieldViews({ StandardTextComponent: Field });

const field = (key: string, value = '', originalConfig: object | null = null, type = 'text') => {
  const { formProps } = AbstractFilterFormController.getRandomConstructorProps({
    key,
    formOptions: { type: type as 'text' },
  });
  return new AbstractFieldTextFormController({
    formProps: { ...formProps, originalConfig },
    storeProps: { value },
    Component: 'StandardTextComponent',
  });
};
const block = (key: string, ...forms: AbstractFilterFormController[]) => ({ key, blocks: { forms } });
const show = (props: BlockFlatFieldViewerProps) => render(<BlockFlatFieldViewer {...props} />);
const shown = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

test('a change goes on with what the field adds to a body, but only for a known user and field', () => {
  const [onUpdate, onEntityUpdate] = [jest.fn(), jest.fn()];
  const sections = [block('0', field('name', 'старое'))];
  show({ formControllerSections: sections, onUpdate, onEntityUpdate });
  mainUserInfoStore.user = undefined;
  fireEvent.click(screen.getByText('name'));
  expect([onUpdate.mock.calls.length, onEntityUpdate.mock.calls.length]).toEqual([1, 0]);
  mainUserInfoStore.user = { id: 7 } as never;
  fireEvent.click(screen.getByText('name'));
  expect(onEntityUpdate.mock.calls).toEqual([[{ type: 'name', value: 'новое' }]]);
});

test('only filled and accepted fields are shown, and no block without them', () => {
  const sections = [
    block('0', field('a', '1'), field('b')),
    block('1', field('c')),
    block('2', field('d', '1')),
  ];
  const { unmount } = show({ formControllerSections: sections, showOnlySelectable: true });
  expect(shown()).toEqual(['a', 'd']);
  unmount();
  show({
    formControllerSections: sections,
    filterForm: ({ key }) => key !== 'd',
    titles: ['Раз', 'Два', 'Три'],
  });
  expect(shown()).toEqual(['a', 'b', 'c']);
  expect(screen.queryByText('Три')).toBeNull();
});

test('a long block shows some of its fields, and all of them in a sheet', () => {
  const fields = [
    field('1'),
    field('2', '', null, 'date'),
    field('3', '', { is_system_attribute: true }, 'date'),
    field('4'),
  ];
  const limits = { maximumPerBlockVisibleFields: 3 };
  show({ formControllerSections: [block('0', ...fields), block('1', field('5'))], ...limits });
  expect(shown()).toEqual(['1', '2', '3', 'Показать еще', '5']);
  fireEvent.click(screen.getByText('Показать еще'));
  const { model } = jest.mocked(toBottomSheetFormsModalize).mock.lastCall![0];
  expect([
    model.title,
    model.forms.map((group) => [group.title, group.getExternalIdAndFieldArray().map(([id]) => id)]),
  ]).toEqual([
    'Информация',
    [
      ['Системные', ['3']],
      ['Дата', ['2']],
      ['Остальные', ['1', '4']],
    ],
  ]);
});

test('the sheet of a long block shows the fields that the card has now', () => {
  const card = (value: string) => ({
    formControllerSections: [block('0', field('1', value), field('2'))],
    maximumPerBlockVisibleFields: 1,
  });
  const textInSheet = () => {
    fireEvent.click(screen.getByText('Показать еще'));
    const { model } = jest.mocked(toBottomSheetFormsModalize).mock.lastCall![0];
    return model.forms[0]!.getExternalIdAndFieldArray()[0]![1].text;
  };
  const { rerender } = show(card('старое'));
  expect(textInSheet()).toBe('старое');
  rerender(<BlockFlatFieldViewer {...card('новое')} />);
  expect(textInSheet()).toBe('новое');
});
