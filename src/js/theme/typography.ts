/** The faces of the one typeface. A face is chosen by its family name alone, never by a weight. */
export const Fonts = {
  Inter: {
    Black: 'Inter-Black',
    ExtraBold: 'Inter-ExtraBold',
    Bold: 'Inter-Bold',
    SemiBold: 'Inter-SemiBold',
    Medium: 'Inter-Medium',
    Regular: 'Inter-Regular',
    Light: 'Inter-Light',
    ExtraLight: 'Inter-ExtraLight',
    Thin: 'Inter-Thin',
  },
} as const;

export type FontFace = keyof typeof Fonts.Inter;

export const FontStylesInter = {
  Black: { fontFamily: Fonts.Inter.Black },
  ExtraBold: { fontFamily: Fonts.Inter.ExtraBold },
  Bold: { fontFamily: Fonts.Inter.Bold },
  SemiBold: { fontFamily: Fonts.Inter.SemiBold },
  Medium: { fontFamily: Fonts.Inter.Medium },
  Regular: { fontFamily: Fonts.Inter.Regular },
  Light: { fontFamily: Fonts.Inter.Light },
  ExtraLight: { fontFamily: Fonts.Inter.ExtraLight },
  Thin: { fontFamily: Fonts.Inter.Thin },
} as const;

/** Font size and line height; the key `14_20` is size 14 on a line of 20. */
export const FontSizeStyles = {
  '8_10': { fontSize: 8, lineHeight: 10 },
  '9_14': { fontSize: 9, lineHeight: 14 },
  '10_11': { fontSize: 10, lineHeight: 11 },
  '10_12': { fontSize: 10, lineHeight: 12 },
  '10_14': { fontSize: 10, lineHeight: 14 },
  '10_16': { fontSize: 10, lineHeight: 16 },
  '11_16': { fontSize: 11, lineHeight: 16 },
  '11_14': { fontSize: 11, lineHeight: 14 },
  '11_24': { fontSize: 11, lineHeight: 24 },
  '12_16': { fontSize: 12, lineHeight: 16 },
  '12_24': { fontSize: 12, lineHeight: 24 },
  '13_20': { fontSize: 13, lineHeight: 20 },
  '13_16': { fontSize: 13, lineHeight: 16 },
  '14_20': { fontSize: 14, lineHeight: 20 },
  '14_16': { fontSize: 14, lineHeight: 16 },
  '14_24': { fontSize: 14, lineHeight: 24 },
  '15_20': { fontSize: 15, lineHeight: 20 },
  '15_22': { fontSize: 15, lineHeight: 22 },
  '16_20': { fontSize: 16, lineHeight: 20 },
  '16_24': { fontSize: 16, lineHeight: 24 },
  '17_22': { fontSize: 17, lineHeight: 22 },
  '18_24': { fontSize: 18, lineHeight: 24 },
  '20_24': { fontSize: 20, lineHeight: 24 },
  '20_28': { fontSize: 20, lineHeight: 28 },
  '24_28': { fontSize: 24, lineHeight: 28 },
  '24_32': { fontSize: 24, lineHeight: 32 },
  '28_36': { fontSize: 28, lineHeight: 36 },
  '32_40': { fontSize: 32, lineHeight: 40 },
  '36_44': { fontSize: 36, lineHeight: 44 },
  '40_52': { fontSize: 40, lineHeight: 52 },
} as const;

/** The size pairs of the utility-class styles. */
export const FSett = {
  '10_16': FontSizeStyles['10_16'],
  '11_16': FontSizeStyles['11_16'],
  '12_16': FontSizeStyles['12_16'],
  '13_20': FontSizeStyles['13_20'],
  '14_20': FontSizeStyles['14_20'],
  '14_24': FontSizeStyles['14_24'],
  '15_20': FontSizeStyles['15_20'],
  '16_20': FontSizeStyles['16_20'],
  '16_24': FontSizeStyles['16_24'],
  '18_24': FontSizeStyles['18_24'],
  '20_28': FontSizeStyles['20_28'],
  '24_28': FontSizeStyles['24_28'],
  '24_32': FontSizeStyles['24_32'],
} as const;

const role = <F extends FontFace, S extends keyof typeof FontSizeStyles>(face: F, size: S) => ({
  ...FontStylesInter[face],
  ...FontSizeStyles[size],
});

/** Text styles by role and size. */
export const Typography = {
  display: {
    xl: role('Bold', '40_52'),
    l: role('Bold', '36_44'),
    m: role('Bold', '32_40'),
    s: role('Bold', '28_36'),
  },
  title: {
    xxl: role('SemiBold', '24_32'),
    xl: role('SemiBold', '20_28'),
    l: role('Medium', '18_24'),
    m: role('Medium', '16_24'),
    s: role('SemiBold', '14_20'),
  },
  label: {
    xl: role('Medium', '14_20'),
    l: role('Medium', '12_16'),
    m: role('Medium', '11_16'),
    s: role('Medium', '10_16'),
  },
  label_light: {
    xl: role('Regular', '14_20'),
    l: role('Regular', '12_16'),
    m: role('Regular', '11_16'),
    s: role('Regular', '10_16'),
  },
  label_mark: {
    s: role('Bold', '10_16'),
  },
  paragraph: {
    m: role('Regular', '16_24'),
    s: role('Regular', '14_20'),
  },
  button: {
    l: role('SemiBold', '16_24'),
    m: role('SemiBold', '14_20'),
    s: role('SemiBold', '11_16'),
  },
  button_light: {
    l: role('Regular', '16_24'),
    m: role('Regular', '14_20'),
    s: role('Regular', '11_16'),
  },
  link: {
    m: role('SemiBold', '16_24'),
    s: role('SemiBold', '14_20'),
  },
} as const;
