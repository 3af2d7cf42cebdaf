import { render, screen } from '@testing-library/react';
import { LayerView } from './LayerView';
import type { ShownComponent } from './Shown';

const ROW_HEIGHT = 50;
const [list, card] = [{}, {}] as ShownComponent[];

interface Props {
  rows: readonly string[];
  isCovered?: boolean;
}

const Screens = ({ rows, isCovered = false }: Props) => (
  <>
    <LayerView style={{}} beneath={isCovered} holdsFocus={!isCovered} screen={list}>
      <input aria-label="Найти" />
      {rows.map((row) => (
        <button type="button" key={row}>
          {row}
        </button>
      ))}
    </LayerView>
    {isCovered && (
      <LayerView style={{}} beneath={false} holdsFocus screen={card}>
        <button type="button">Закрыть</button>
      </LayerView>
    )}
  </>
);

beforeEach(() => {
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return { top: [...(this.parentElement?.children ?? [])].indexOf(this) * ROW_HEIGHT } as DOMRect;
  });
});
afterEach(() => jest.restoreAllMocks());

const rows = ['a', 'b', 'c', 'd'];

test.each([
  { case: 'the row that opened it', left: rows, focused: 'b' },
  { case: 'what stands in the place of a row that has gone', left: ['a', 'c', 'd'], focused: 'c' },
  { case: 'the last row when the last one has gone', left: ['a'], focused: 'a' },
])('what closes gives the focus back to $case', ({ left, focused }) => {
  const { rerender } = render(<Screens rows={rows} />);
  screen.getByText('b').focus();
  rerender(<Screens rows={rows} isCovered />);
  expect(document.activeElement?.textContent).toBe('Закрыть');
  rerender(<Screens rows={left} />);
  expect(document.activeElement).toBe(screen.getByText(focused));
});

test('an input that was left before calls no keyboard', () => {
  const { rerender } = render(<Screens rows={rows} />);
  screen.getByLabelText('Найти').focus();
  screen.getByLabelText('Найти').blur();
  rerender(<Screens rows={rows} isCovered />);
  rerender(<Screens rows={rows} />);
  expect(document.activeElement?.contains(screen.getByLabelText('Найти'))).toBe(true);
});
