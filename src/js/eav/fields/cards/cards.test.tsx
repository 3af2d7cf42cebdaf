import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import {
  AbstractCompositionCustomForm,
  AbstractFieldRelationFormController,
  AbstractFieldTextFormController,
  AbstractFilterFormController,
  type FieldViewProps,
} from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { type EavPage, EavPageContext, type FormsSheetInputs } from '@/eav/navigation';
import { NavigationService } from '@/services/navigation';
import '@/eav/cards/banners/views';
import { CollapsedCompositionComponent } from './CollapsedCompositionComponent';
import { CompositionInformationContainerComponent } from './CompositionInformationContainerComponent';
import { RelationFieldComponent } from './RelationFieldComponent';
import { UsersCompositionCustomFormComponent } from './UsersCompositionCustomFormComponent';

const opened = jest.fn();
jest.spyOn(NavigationService, 'showModalize').mockImplementation(async (sheet) => opened(sheet));
jest.spyOn(NavigationService, 'showModal').mockImplementation(async (sheet) => opened(sheet));
beforeEach(() => opened.mockClear());
const sheet = () => opened.mock.calls.at(-1)?.[0];

const props = (key: string, multiple = false) =>
  AbstractFilterFormController.getRandomConstructorProps({
    key,
    appearance: { header: { title: { text: key } } },
    formOptions: { multiple, editable: false },
  });
const text = (key: string, value = '') =>
  new AbstractFieldTextFormController({
    ...props(key),
    storeProps: { value },
    Component: 'InformationString',
  });
const record = (id: number): RelationValue => ({
  value: { id, title: `Объект ${id}`, app: { alias: 'object-realty' } },
  relationship_badge: { fields: [] },
});
const relation = (count: number, isSearched = true) =>
  new AbstractFieldRelationFormController({
    ...props('Объекты', true),
    storeProps: { selectedItems: Array.from({ length: count }, (_, id) => record(id)) },
    networkProps: isSearched ? { itemsHelper: {} as never, parseJSON: () => [] } : undefined,
  });
const group = (forms: AbstractFilterFormController[], appearanceType?: 'string') =>
  new AbstractCompositionCustomForm({ key: 'group', title: { text: 'Группа' }, forms, appearanceType });

const show = (
  View: ComponentType<FieldViewProps<never>>,
  controller: unknown,
  page: EavPage['page'] = 'view',
) =>
  render(
    <EavPageContext value={{ page }}>
      <View controller={controller as never} />
    </EavPageContext>,
  );
const button = (name: string | RegExp) => screen.queryByRole('button', { name });
const press = (name: string | RegExp) => act(() => void fireEvent.click(button(name)!));

test('an empty relation opens its picker, unless nothing can be found for it', () => {
  show(RelationFieldComponent, relation(0)).unmount();
  show(RelationFieldComponent, relation(0));
  press(/Не заполнено/);
  expect(sheet().name).toBe('BottomSheetItemsPickerModalize');
  show(RelationFieldComponent, relation(0, false));
  expect(screen.getAllByText('Не заполнено')).toHaveLength(2);
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test.each([
  { count: 1, page: 'view' as const, all: false },
  { count: 3, page: 'view' as const, all: true },
  { count: 3, page: 'edit' as const, all: false },
])('$count records on a page "$page"', ({ count, page, all }) => {
  show(RelationFieldComponent, relation(count), page);
  expect(screen.getAllByText(/^Объект \d/)).toHaveLength(count);
  expect([button('Показать все') !== null, button('Добавить') !== null]).toEqual([all, page === 'edit']);
  if (!all) return;
  press('Показать все');
  expect(sheet().passProps.listProps.sections[0].data).toHaveLength(count);
});

test.each([
  { count: 4, more: false },
  { count: 5, more: true },
])('of $count fields in groups the first four are shown', ({ count, more }) => {
  const fields = Array.from({ length: count }, (_, at) => text(`Поле ${at}`, 'да'));
  show(CollapsedCompositionComponent, group([group(fields.slice(0, 3)), group(fields.slice(3))]));
  expect(screen.getAllByText(/^Поле/)).toHaveLength(4);
  expect(button('Показать еще') !== null).toBe(more);
  if (!more) return;
  press('Показать еще');
  const { model } = sheet().passProps as FormsSheetInputs;
  expect(model.forms[0]?.getExternalIdAndFieldArray()).toHaveLength(count);
});

test('the sheet of a group shows the fields that its card has now', () => {
  const groupOf = (value: string) => group(Array.from({ length: 5 }, (_, at) => text(`Поле ${at}`, value)));
  const { rerender } = render(<CollapsedCompositionComponent controller={groupOf('было')} />);
  press('Показать еще');
  rerender(<CollapsedCompositionComponent controller={groupOf('стало')} />);
  press('Показать еще');
  const { model } = sheet().passProps as FormsSheetInputs;
  expect(model.forms[0]?.getExternalIdAndFieldArray()[4]?.[1].text).toBe('стало');
});

test('a group to be read says when it is empty, and stays away where it is only a text', () => {
  show(CompositionInformationContainerComponent, group([text('Имя', 'Анна'), text('Город')]));
  expect(screen.getByText('Анна').previousSibling?.textContent).toBe('Имя');
  expect(screen.getByText('—')).toBeTruthy();
  show(CompositionInformationContainerComponent, group([]));
  expect(screen.getByText('Нет значений')).toBeTruthy();
  const { container } = show(CompositionInformationContainerComponent, group([text('Имя')], 'string'));
  expect(container.textContent).toBe('');
});

test('people are counted, and shown in a sheet that tells the card of changes', () => {
  const onEntityUpdate = jest.fn();
  const people = new AbstractCompositionCustomForm({
    key: 'p',
    title: { text: '' },
    forms: [relation(2), relation(1)],
  });
  render(<UsersCompositionCustomFormComponent controller={people} onEntityUpdate={onEntityUpdate} />);
  press('3');
  const { model, pageContext } = sheet().passProps as FormsSheetInputs;
  expect([model.title, pageContext?.page]).toEqual(['Участники', 'users']);
  model.updateModel.onEntityUpdate?.({ type: 'agent', value: null });
  expect(onEntityUpdate).toHaveBeenCalledWith({ type: 'agent', value: null });
});
