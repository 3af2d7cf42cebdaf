import type { AppearancePressableProps } from '@/base/appearance';
import type { IconName } from '@/base/icons';
import { ColorTheme } from '@/theme';

const still = (name: IconName): AppearancePressableProps => ({
  Icon: { name, props: { width: 20, height: 20, Stroke: ColorTheme.DARK_GREY } },
  pressable: false,
});

/** The icon of a cell on which a press opens a list of choices. */
export const choiceIcon = still('ChevroneDown');
export const dateIcon = still('Calendar');
