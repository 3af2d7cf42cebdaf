/**
 * Fills one flat table of colours from three small ones while the module loads. Each family gives
 * its ten steps, its step 600 again as `-.100`, and that step at six opacities; the greys are
 * copied as they are, and black gets the opacities as well. `PaletteColor` spells out the same
 * names for the compiler, so the loops and the type must change together.
 */
const families = {
  blue: {
    900: '#213EAF',
    800: '#215ECE',
    700: '#206FE1',
    600: '#1D82F5',
    500: '#1390FF',
    400: '#38A0FF',
    300: '#5EB1FF',
    200: '#8DC7FF',
    100: '#BADCFF',
    50: '#E2F1FF',
  },
  red: {
    900: '#B8201C',
    800: '#C72B28',
    700: '#D4322F',
    600: '#E63C35',
    500: '#F54636',
    400: '#F05550',
    300: '#E67473',
    200: '#F09B9A',
    100: '#FFCED2',
    50: '#FFEBEE',
  },
  yellow: {
    900: '#FA7F2D',
    800: '#FFA737',
    700: '#FFBF3C',
    600: '#FFD742',
    500: '#FFE33F',
    400: '#FFE95C',
    300: '#FFEE79',
    200: '#FFF39F',
    100: '#FFF8C5',
    50: '#FFFDE8',
  },
  green: {
    900: '#007500',
    800: '#009400',
    700: '#00A511',
    600: '#1EB822',
    500: '#2CC82C',
    400: '#57D153',
    300: '#7ADB75',
    200: '#A3E49F',
    100: '#C8EFC5',
    50: '#E8F9E7',
  },
  purple: {
    900: '#5617E3',
    800: '#7F00EF',
    700: '#9800F2',
    600: '#B300F8',
    500: '#C700FD',
    400: '#D12BFF',
    300: '#DB60FF',
    200: '#E693FF',
    100: '#F0BFFE',
    50: '#FAE6FF',
  },
  turquoise: {
    900: '#005F4B',
    800: '#007C6A',
    700: '#008C79',
    600: '#009D8B',
    500: '#00AB99',
    400: '#00B9AA',
    300: '#0CC7BB',
    200: '#71D8CF',
    100: '#ADE7E2',
    50: '#DEF5F4',
  },
} as const;

/** Steps of opacity, in per cent, as the last two digits of a colour. */
const opacities = { 64: 'A3', 48: '7A', 32: '52', 16: '29', 8: '14', 4: '0A' } as const;

/**
 * Opacities are added for `black` alone. `transparent` is a keyword, to which no digits could be
 * appended.
 */
const greys = {
  black: '#242424',
  'grey-extra-dark': '#737373',
  'grey-dark': '#969696',
  grey: '#B8B8B8',
  'grey-light': '#DCDCDC',
  'grey-extra-light': '#EEEEEE',
  'grey-extra-light-bg': '#FBFBFB',
  white: '#FFFFFF',
  transparent: 'transparent',
} as const;

type Family = keyof typeof families;
type Opacity = keyof typeof opacities;
/**
 * The steps of `blue` stand for those of all families, so each family must have the same ones. The
 * dot matters: `blue-100` is the pale step, `blue-.100` the full `blue-600`.
 */
export type PaletteColor =
  | `${Family}-${keyof (typeof families)['blue']}`
  | `${Family}-.${Opacity | 100}`
  | `black-.${Opacity}`
  | keyof typeof greys;

const palette: Record<string, string> = { ...greys };
/**
 * Needs a colour of six digits: `#1D82F5` with `7A` becomes `#1D82F57A`, where 7A is 122 of 255,
 * about 48 per cent.
 */
const addOpacities = (name: string, colour: string) => {
  for (const [percent, digits] of Object.entries(opacities)) palette[`${name}-.${percent}`] = colour + digits;
};
for (const [family, steps] of Object.entries(families)) {
  for (const [step, colour] of Object.entries(steps)) palette[`${family}-${step}`] = colour;
  palette[`${family}-.100`] = steps[600];
  addOpacities(family, steps[600]);
}
addOpacities('black', greys.black);

/** Colours by name: `blue-600`, or `blue-.48` for the same blue at 48 per cent. */
export const AppearanceColorPalette = palette as Record<PaletteColor, string>;
