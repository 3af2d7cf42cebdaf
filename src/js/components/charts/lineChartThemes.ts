import { ColorTheme, FontSizeStyles, Fonts } from '@/theme';

export const lineChartThemes = {
  default: {
    label: {
      fontFamily: Fonts.Inter.Medium,
      fontSize: FontSizeStyles['10_16'].fontSize,
      fill: ColorTheme.DARK_GREY,
    },
    grid: { stroke: ColorTheme.LIGHT_GREY, strokeWidth: 1, strokeDasharray: '5' },
    line: ColorTheme.BLUE_300,
    area: ColorTheme.BLUE_0_08,
  },
};

export type LineChartThemeName = keyof typeof lineChartThemes;
