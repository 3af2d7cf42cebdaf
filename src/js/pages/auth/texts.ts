import type { SvgImageName } from '@/base/illustrations';
import { APP_NAME } from '@/utils/appName';

export const TEXT_MAP = {
  FIND_RIGHT_OBJECTS_AND_SEND: 'Быстро находите нужные объекты и отправляйте их клиентам',
  MAKE_ENTITY: 'Создавайте заявки, сделки и объекты где бы вы не находились',
  SEND_PUSHES: 'Получайте уведомления о важных событиях и быстро на них реагируйте',
  ENTER: 'Войдите, ',
  TO_GET_WORKING: 'чтобы начать\nработу',
  EMAIL: 'Email',
  PASSWORD: 'Пароль',
  SIGNIN: 'Войти',
  /** The app's short name; client chats show it too. */
  APP_NAME,
} as const;

interface SwiperItem {
  text: string;
  img: SvgImageName;
}

export const DEFAULT_SWIPER_ITEMS: readonly SwiperItem[] = [
  { text: TEXT_MAP.FIND_RIGHT_OBJECTS_AND_SEND, img: 'Search' },
  { text: TEXT_MAP.MAKE_ENTITY, img: 'Laptop' },
  { text: TEXT_MAP.SEND_PUSHES, img: 'EmptyNotification' },
];
