import type { GeoPoint } from '@/utils/geo';

export class YandexLinkingService {
  /** A link to a map with a marker. In it the longitude comes first. */
  static makeYandexUrl({ marker_coordinate: { lat, lng } }: { marker_coordinate: GeoPoint<number> }) {
    return `https://yandex.ru/maps/?pt=${Number(lng)},${Number(lat)}&z=17&l=map`;
  }
}
