import { act, fireEvent, render, screen } from '@testing-library/react';
import { AbstractFieldTextFormController, AbstractFilterFormController } from '@/eav/forms';
import { links } from '@/platform/links';
import { toHtmlEditorModal } from '@/services/sheets';
import { HtmlTextComponent } from './HtmlTextComponent';

jest.mock('@/services/sheets', () => ({ toHtmlEditorModal: jest.fn() }));

const noteOf = (value: string, editable = true) =>
  new AbstractFieldTextFormController({
    ...AbstractFilterFormController.getRandomConstructorProps({
      key: 'note',
      appearance: { header: { title: { text: 'Примечание' } } },
      formOptions: { type: 'text', editable },
    }),
    storeProps: { value },
  });

const hostile =
  '<p>Ключи у <b>охраны</b></p><img src=x onerror="window.ran=1"><a href="javascript:ran=1">тут</a> <a href="https://a.test/1">план</a>';

test('a hostile text is harmless, and its links open outside the app', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  render(<HtmlTextComponent controller={noteOf(hostile, false)} />);
  fireEvent.click(await screen.findByText('план'));
  expect(open.mock.calls).toEqual([['https://a.test/1']]);
  expect(document.body.innerHTML).not.toMatch(/onerror|javascript:/);
  expect(screen.queryByRole('button', { name: 'Изменить' })).toBeNull();
});

test('an edit shows at once, and is reported with its field', async () => {
  const controller = noteOf('<p>Было</p>');
  const [onUpdate, onEntityUpdate] = [jest.fn(), jest.fn()];
  render(<HtmlTextComponent {...{ controller, onUpdate, onEntityUpdate }} />);
  await screen.findByText('Было');
  fireEvent.click(screen.getByRole('button', { name: 'Изменить' }));
  const { title, text, onNewText } = jest.mocked(toHtmlEditorModal).mock.lastCall![0];
  expect([title, text]).toEqual(['Примечание', '<p>Было</p>']);
  act(() => onNewText('<p>Стало</p>'));
  expect(screen.getByText('Стало')).toBeTruthy();
  expect(onUpdate).toHaveBeenCalledWith({ external_id: 'note', values: [controller.store.selectedItems[0]] });
  expect(onEntityUpdate).toHaveBeenCalledWith({ type: 'note', value: '<p>Стало</p>' });
});
