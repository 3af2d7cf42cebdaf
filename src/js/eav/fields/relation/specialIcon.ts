import type { SpecialItem } from '@/eav/relations';

/** Shown in a picker's row where others have a picture. */
export const specialIcon = (item: SpecialItem | undefined) =>
  item?.leftIcon && { ...item.leftIcon, width: 24, height: 24 };
