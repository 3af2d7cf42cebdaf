import { ColorTheme, DESKTOP_GRADIENT } from '@/theme';
import { LaravelDate } from '@/utils/dates';

/** A status as the platform sends it; a `Status` may stand in its place. */
export interface StatusRecord {
  id: number | null;
  title: string | null;
  type?: string | null;
  color?: string | null;
  bg_color?: string | null;
  background?: string | null;
  sort?: number | null;
  alias?: string | null;
  color_id?: number;
  /** Plain ISO texts as the platform sends them. */
  created_at?: string | LaravelDate | null;
  updated_at?: string | LaravelDate | null;
  is_manual?: boolean;
}

const descriptions: Record<number, string> = {
  600: 'Потребность клиента выявлена и определены следующие шаги. В данном статусе заявка существует не более 5 дней',
  602: 'Свяжите объект или подбор с заявкой, чтобы заявка поменяла статус',
  603: 'Статус установится после заполнения даты последнего показа',
  604: 'Идет подготовка к сделке. После создания сделки по данной заявке статус изменится',
  605: 'После передачи документов в архив, юрист проверит их и статус изменится',
  606: 'Если сотрудничество с клиентом нецелесообразно, то отправьте заявку в срыв',
  900: 'Объект отправлен на проверку, ожидайте',
  901: 'Объект временно будет размещен на досках, устраните замечания модератора, чтобы снять ограничения',
  902: 'Объект скоро будет размещен на досках',
  903: 'Устраните замечания и повторите снова',
};

/** Five colours, the darkest first. */
export type Gradient = readonly [string, string, string, string, string];

export const defaultStatusColorGradient: Gradient = [
  'rgba(60, 60, 60, 1)',
  'rgba(129, 129, 129, 1)',
  'rgba(194, 194, 194, 1)',
  'rgba(222, 222, 222, 1)',
  ColorTheme.SUPER_EXTRA_LIGHT_GREY,
];

export enum EStatusColorGradient {
  DESKTOP = 5,
}

const light = ColorTheme.SUPER_EXTRA_LIGHT_GREY;

type Stops = readonly [string, string, string, string];
const tone = ([first, second, third, fourth]: Stops, textColor: string) => ({
  gradient: [first, second, third, fourth, light] as Gradient,
  textColor,
});

/** The colours of a status by its `color_id`. */
export const mapStatusColorGradient: ReadonlyMap<number, { gradient: Gradient; textColor: string }> = new Map(
  [
    [1, { gradient: defaultStatusColorGradient, textColor: 'black' }],
    [
      2,
      tone(
        ['rgba(191, 0, 18, 1)', 'rgba(218, 30, 39, 1)', 'rgba(251, 54, 45, 1)', 'rgba(244, 151, 151, 1)'],
        'rgba(218, 30, 39, 1)',
      ),
    ],
    [
      3,
      tone(
        ['rgba(8, 126, 49, 1)', 'rgba(23, 143, 60, 1)', 'rgba(45, 176, 81, 1)', 'rgba(156, 215, 168, 1)'],
        'rgba(36, 161, 71, 1)',
      ),
    ],
    [
      4,
      tone(
        ['rgba(0, 109, 98, 1)', 'rgba(0, 141, 130, 1)', 'rgba(0, 155, 144, 1)', 'rgba(0, 186, 180, 1)'],
        'rgba(0, 186, 180, 1)',
      ),
    ],
    [EStatusColorGradient.DESKTOP, { gradient: DESKTOP_GRADIENT, textColor: 'rgba(19, 144, 255, 1)' }],
    [
      6,
      tone(
        ['rgba(223, 145, 0, 1)', 'rgba(220, 175, 0, 1)', 'rgba(224, 187, 0, 1)', 'rgba(235, 214, 119, 1)'],
        'rgba(220, 175, 0, 1)',
      ),
    ],
    [
      7,
      tone(
        ['rgba(54, 0, 230, 1)', 'rgba(99, 0, 242, 1)', 'rgba(112, 0, 248, 1)', 'rgba(162, 103, 252, 1)'],
        'rgba(138, 63, 251, 1)',
      ),
    ],
    [
      8,
      tone(
        ['rgba(234, 76, 3, 1)', 'rgba(249, 121, 2, 1)', 'rgba(255, 150, 0, 1)', 'rgba(255, 181, 76, 1)'],
        'rgba(255, 137, 0, 1)',
      ),
    ],
  ],
);

const dateOf = (date: string | LaravelDate | null | undefined) => {
  if (!date) return null;
  return typeof date === 'string' ? LaravelDate.fromLaravelDatetime(date) : date;
};

export class Status {
  readonly id: number | null;
  readonly title: string | null;
  readonly type: string | null;
  readonly color: string | null;
  readonly bg_color: string | null;
  readonly background: string | null;
  readonly sort: number | null;
  readonly alias: string | null;
  readonly color_id: number | undefined;
  readonly created_at: LaravelDate | null;
  readonly updated_at: LaravelDate | null;
  readonly is_manual: boolean;
  readonly description: string | undefined;

  constructor(record?: StatusRecord | null) {
    this.id = record?.id || null;
    this.title = record?.title || null;
    this.type = record?.type || null;
    this.color = record?.color || null;
    this.bg_color = record?.bg_color || null;
    this.background = record?.background || this.bg_color;
    this.sort = record?.sort || null;
    this.alias = record?.alias || null;
    this.color_id = record?.color_id;
    this.created_at = dateOf(record?.created_at);
    this.updated_at = dateOf(record?.updated_at);
    this.is_manual = Boolean(record?.is_manual);
    this.description = this.id ? descriptions[this.id] : undefined;
  }

  static isSame(a: { id: number | null }, b: { id: number | null }) {
    return a.id === b.id;
  }

  static getDefaultGradientColor() {
    return defaultStatusColorGradient;
  }

  getGradientColor(): Gradient {
    return mapStatusColorGradient.get(this.color_id || 1)?.gradient ?? defaultStatusColorGradient;
  }

  getBadgeTextColor(): string {
    return mapStatusColorGradient.get(this.color_id || 1)?.textColor ?? defaultStatusColorGradient[0];
  }
}
