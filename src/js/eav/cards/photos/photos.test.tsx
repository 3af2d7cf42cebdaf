import { act, fireEvent, render, screen } from '@testing-library/react';
import { EAVFieldsWithValues, type EavFieldType } from '@/eav/model';
import { NavigationService } from '@/services/navigation';
import { CardDetailPhotoCarousel } from './CardDetailPhotoCarousel';
import { photoSections } from './sections';

const field = (label: string, type: EavFieldType, values: unknown[]) =>
  new EAVFieldsWithValues({ external_id: label, field_id: 1, label, type, values });
const image = (id: number) => ({ link: `https://p.test/${id}`, mime: 'image/png' });

test('pictures come from addresses and images; what is neither is skipped', () => {
  const rotated = { link: 'https://p.test/2?', updated_at: { date: '2024-03-05T09:00:00Z' } };
  const sections = photoSections([
    field('Фото', 'image', [image(1), null, { link: null }, rotated]),
    field('Пусто', 'image', []),
    field('Число', 'integer', [{ value: 5 }]),
    field('Планировки', 'string', ['a', { value: 'b' }, { value: 7 }]),
  ]);
  expect(
    sections.map(({ title, startedIndex, data }) => [title, startedIndex, data.map(({ uri }) => uri)]),
  ).toEqual([
    ['Фото', 0, ['https://p.test/1', 'https://p.test/2?timestamp=1709629200']],
    ['Планировки', 2, ['a', 'b']],
  ]);
});

test('the row counts all pictures, and opens them where it stands', () => {
  const show = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const plans = field('Планировки', 'image', [image(3)]);
  render(<CardDetailPhotoCarousel fields={[field('Фото', 'image', [image(1), image(2)]), plans]} />);
  expect(screen.getByText('1/3')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Планировки' })).toBeTruthy();
  act(() => void fireEvent.click(screen.getByRole('button', { name: 'Изображение 2' })));
  expect(show.mock.calls[0]![0].passProps).toMatchObject({ images: { length: 3 }, initialIndex: 0 });
});
