// The browser's own elements: the library for them would add 16 KB to the first script.
import type { ReactElement } from 'react';
// @ts-expect-error Only the browser's kit has it.
import { unstable_createElement as createElement } from 'react-native';

const shape =
  (tag: string) =>
  (props: object): ReactElement =>
    createElement(tag, props);

export const Svg = shape('svg');
export const Path = shape('path');

// The icons' package draws with these too: `metro.config.js` leads it here.
export const Circle = shape('circle');
export const Ellipse = shape('ellipse');
export const G = shape('g');
export const Line = shape('line');
export const Polygon = shape('polygon');
export const Polyline = shape('polyline');
export const Rect = shape('rect');
