import type { AppearancePressableProps } from '@/base/appearance';
import type { IconName } from '@/base/icons';
import { ColorTheme } from '@/theme';

const still = (name: IconName): AppearancePressableProps => ({
  Icon: { name, props: { width: 20, height: 20, Stroke: ColorTheme.DARK_GREY } },
  pressable: false,
});

/** They say what a press on the cell opens. */
export const choiceIcon = still('ChevroneDown');
export const dateIcon = still('Calendar');
