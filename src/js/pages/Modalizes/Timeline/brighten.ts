import { processColor } from 'react-native';

export type Rgb = readonly [number, number, number];

/** Reads the three channels of a colour. Undefined for an invalid text. */
export function readColor(color: string): Rgb | undefined {
  const number = processColor(color);
  if (typeof number !== 'number') return undefined;
  return [(number >> 16) & 255, (number >> 8) & 255, number & 255];
}

export const hex = (color: Rgb) => `#${color.map((part) => part.toString(16).padStart(2, '0')).join('')}`;

const WHITE_POINT = [0.95047, 1, 1.08883] as const;
const toLinear = (part: number) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4);
const fromLinear = (part: number) => (part <= 0.0031308 ? part * 12.92 : 1.055 * part ** (1 / 2.4) - 0.055);
const toLab = (part: number) => (part > 216 / 24389 ? Math.cbrt(part) : (part * 24389) / 27 / 116 + 16 / 116);
const fromLab = (part: number) => (part > 6 / 29 ? part ** 3 : ((part - 16 / 116) * 27 * 116) / 24389);

/** Adds CIE Lab lightness to a colour, and keeps its hue as far as the screen can show it. */
export function brighten(color: Rgb, lightness: number): Rgb {
  const [r, g, b] = color.map((part) => toLinear(part / 255)) as [number, number, number];
  const x = toLab((0.4124564 * r + 0.3575761 * g + 0.1804375 * b) / WHITE_POINT[0]);
  const y = toLab(0.2126729 * r + 0.7151522 * g + 0.072175 * b);
  const z = toLab((0.0193339 * r + 0.119192 * g + 0.9503041 * b) / WHITE_POINT[2]);
  const lighter = lightness / 116;
  const X = fromLab(x + lighter) * WHITE_POINT[0];
  const Y = fromLab(y + lighter);
  const Z = fromLab(z + lighter) * WHITE_POINT[2];
  const channel = (linear: number) => Math.round(Math.min(Math.max(fromLinear(linear), 0), 1) * 255);
  return [
    channel(3.2404542 * X - 1.5371385 * Y - 0.4985314 * Z),
    channel(-0.969266 * X + 1.8760108 * Y + 0.041556 * Z),
    channel(0.0556434 * X - 0.2040259 * Y + 1.0572252 * Z),
  ];
}
