/** @jest-environment node */
import { PhotoEditor } from './PhotoEditor';

const images = ['a', 'b', 'c'].map((uri) => ({ uri, mime: 'image/png' }));
const uris = (editor: PhotoEditor) => editor.getResult().map(({ uri }) => uri);

test.each([
  { initialIndex: 7, selected: 'c' },
  { initialIndex: -1, selected: 'a' },
  { initialIndex: undefined, selected: 'a' },
])('opened at $initialIndex: $selected is selected', ({ initialIndex, selected }) => {
  expect(new PhotoEditor(images, initialIndex).selected?.uri).toBe(selected);
});

test.each([
  { case: 'the first', at: 0, left: ['b', 'c'], selected: 'b' },
  { case: 'one between', at: 1, left: ['a', 'c'], selected: 'a' },
  { case: 'the last', at: 2, left: ['a', 'b'], selected: 'b' },
])('$case deleted: $selected comes next', ({ at, left, selected }) => {
  const editor = new PhotoEditor(images, at);
  editor.deleteSelected();
  expect([uris(editor), editor.selected?.uri]).toEqual([left, selected]);
});

test.each<[string, (editor: PhotoEditor) => void]>([
  ['turned', ({ selected }) => selected?.rotateLeft()],
  ['kept out of adverts', ({ selected }) => selected?.toggleAdvertise()],
  ['deleted', (editor) => editor.deleteSelected()],
  ['put in another order', (editor) => editor.setPhotos([...editor.photos].reverse())],
])('who leaves is asked about a photo that was %s', (_, change) => {
  const editor = new PhotoEditor(images);
  editor.select(editor.photos[1]!);
  expect(editor.didChange).toBe(false);
  change(editor);
  expect(editor.didChange).toBe(true);
});

test('the same picture twice stays two photos, and only the selected one changes', () => {
  const editor = new PhotoEditor([images[0]!, images[0]!], 1);
  for (let turn = 0; turn < 5; turn++) editor.selected?.rotateLeft();
  editor.selected?.toggleAdvertise();
  expect(editor.getResult()).toMatchObject([
    { uri: 'a', rotate: 0, notAdvertise: false },
    { uri: 'a', rotate: 450, notAdvertise: true },
  ]);
});
