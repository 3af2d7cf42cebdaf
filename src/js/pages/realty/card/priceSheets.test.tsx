import { render, screen } from '@testing-library/react';
import { ObjectRealtyHistoryItem } from './priceSheets';

const date = { date: '2024-03-05T12:00:00', timezone: '+03:00' };

test.each([
  { old: 4_750_000, current: '5000000', currency: '₽', text: '5 000 000 ₽250 000 ₽', arrow: 'Цена выросла' },
  {
    old: '5250000',
    current: 5_000_000,
    currency: '₽',
    text: '5 000 000 ₽-250 000 ₽',
    arrow: 'Цена не выросла',
  },
  { old: 12.5, current: 12.5, currency: undefined, text: '12.500', arrow: 'Цена не выросла' },
  { old: null, current: 100, currency: '₽', text: '100 ₽', arrow: undefined },
  { old: 100, current: 'нет', currency: '₽', text: '—', arrow: undefined },
])('a change from $old to $current', ({ old, current, currency, text, arrow }) => {
  const { container } = render(<ObjectRealtyHistoryItem item={{ date, old, current }} currency={currency} />);
  expect(container.textContent).toBe(`05 марта 2024${text}`);
  expect(screen.queryByLabelText(/^Цена/)?.getAttribute('aria-label')).toBe(arrow);
});
