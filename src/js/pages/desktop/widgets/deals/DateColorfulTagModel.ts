import { ColorTheme } from '@/theme';
import { type Dayjs, dayjs, type MomentFormat, MomentFormats } from '@/utils/dates';

export enum EDateColorfulTagSpecificFormat {
  YESTERDAY = 'YESTERDAY',
  TODAY = 'TODAY',
  TOMORROW = 'TOMORROW',
}

const TEXT_MAP = { YESTERDAY: 'Вчера', TODAY: 'Сегодня', TOMORROW: 'Завтра' };

/** Days from today. */
const DATE_MAP = { YESTERDAY: -1, TODAY: 0, TOMORROW: 1 };

const dateColorfulTagSpecificFormatColorMap = {
  YESTERDAY: { textColor: ColorTheme.WHITE, backgroundColor: ColorTheme.Red_600P },
  TODAY: { textColor: ColorTheme.WHITE, backgroundColor: ColorTheme.YELLOW_700 },
  TOMORROW: { textColor: ColorTheme.WHITE, backgroundColor: ColorTheme.Green_600 },
};

const plain = { textColor: ColorTheme.BLACK, backgroundColor: ColorTheme.BLACK_0_04 };

interface Options {
  date: Dayjs;
  format: MomentFormat;
  /** The days that are shown by name, such as "today". */
  specificFormats?: readonly EDateColorfulTagSpecificFormat[];
}

/** A date as a coloured tag. */
export class DateColorfulTagModel {
  constructor(private readonly options: Options) {}

  get specificKey() {
    const { date, specificFormats } = this.options;
    return specificFormats?.find((key) => date.isSame(dayjs().add(DATE_MAP[key], 'day'), 'day'));
  }

  get title() {
    const { date, format } = this.options;
    return this.specificKey ? TEXT_MAP[this.specificKey] : date.format(MomentFormats[format]);
  }

  get color() {
    return this.specificKey ? dateColorfulTagSpecificFormatColorMap[this.specificKey] : plain;
  }
}
