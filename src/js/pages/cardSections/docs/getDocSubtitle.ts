import { type EavFile, humanFileSize } from '@/components/media';
import { dayjs, MomentFormats } from '@/utils/dates';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';

/** "12.5 КБ • 05.03.2024 12:00"; a file that is being uploaded has the present time. */
export const getDocSubtitle = ({ size, created_at }: Pick<EavFile, 'size' | 'created_at'>) =>
  `${humanFileSize(size ?? 0)} ${SPECIAL_SYMBOLS.dot} ${dayjs(created_at?.date).format(MomentFormats.DATETIME)}`;
