import type { GeoPoint } from '@/utils/geo';

export class YandexLinkingService {
  /** A link to the map with a marker; the longitude comes first there. */
  static makeYandexUrl({ marker_coordinate: { lat, lng } }: { marker_coordinate: GeoPoint<number> }) {
    return `https://yandex.ru/maps/?pt=${Number(lng)},${Number(lat)}&z=17&l=map`;
  }
}
