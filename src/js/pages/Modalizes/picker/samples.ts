import type { StackSectionsItemsOptions } from '@/components/selection';
import { wait } from '@/utils/wait';

export interface Station {
  id: string;
  title: string;
}

const station = (title: string): Station => ({ id: title, title });
const near = ['Аэропорт', 'Сокол', 'Войковская', 'Водный стадион', 'Речной вокзал'].map(station);
const far = ['Соколиная Гора', 'Сокольники', 'Войковская', 'Бульвар Адмирала Ушакова', 'Арбатская'].map(
  station,
);

/** The items of the pickers in the catalogue. */
export const stationStore: StackSectionsItemsOptions<Station> = {
  sections: [{ key: 'near', title: 'Рядом с офисом', data: near }],
  selectedItems: [near[1]!],
  getKey: ({ id }) => id,
  getTitle: ({ title }) => title,
};

/** Further stations, returned with a delay as by the platform. */
export const findStations = async (text: string) => {
  await wait(500);
  const data = far.filter(({ title }) => title.toLowerCase().includes(text.toLowerCase()));
  return [{ key: 'far', title: 'Нашлось', data }];
};
