/** The colours with which a record is tagged, in its field "marker_id". */
export interface Marker {
  title: string;
  id: number | null;
  color: string;
}

const markers: readonly Marker[] = [
  { title: 'Зеленый', id: 1, color: '#5A924B' },
  { title: 'Бирюзовый', id: 2, color: '#2EB0A2' },
  { title: 'Фиолетовый', id: 3, color: '#8A45FC' },
  { title: 'Синий', id: 4, color: '#5092BD' },
  { title: 'Желтый', id: 5, color: '#DBB61A' },
  { title: 'Оранжевый', id: 6, color: '#E05416' },
  { title: 'Красный', id: 7, color: '#C12521' },
];

export const EmptyMarker: Marker = { title: ' Без маркера', id: null, color: 'transparent' };

export const getMarkersForFilter = (): Marker[] => markers.map((marker) => ({ ...marker }));

export const getAllMarkersForFilter = (): Marker[] => [...getMarkersForFilter(), EmptyMarker];
