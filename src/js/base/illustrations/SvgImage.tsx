import { memo } from 'react';
import type { SvgProps } from 'react-native-svg';
import { Path, Svg } from '@/platform/shapes';
import { ColorTheme } from '@/theme';
import { type Drawing, drawings, type ShapeKind, type SvgImageName } from './drawings';

const thick = { strokeWidth: 8, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const looks = {
  ground: { fill: ColorTheme.BLUE_50 },
  flat: { fill: ColorTheme.BLUE_300 },
  hole: { fill: ColorTheme.WHITE },
  softLine: { fill: 'none', stroke: ColorTheme.BLUE_300, ...thick },
  line: { fill: 'none', stroke: ColorTheme.BLUE_700, ...thick },
  ring: { fill: ColorTheme.WHITE, stroke: ColorTheme.BLUE_700, ...thick },
  dot: { fill: ColorTheme.BLUE_700 },
  bars: { fill: ColorTheme.GREY },
  playedBars: { fill: ColorTheme.BLUE_600P },
} satisfies Record<ShapeKind, object>;

export interface SvgImageProps extends Omit<SvgProps, 'width' | 'height'> {
  name: SvgImageName;
  width?: number | string;
  height?: number | string;
}

const find = (name: string): Drawing | undefined =>
  Object.hasOwn(drawings, name) ? drawings[name as SvgImageName] : undefined;

/** The width of a drawing against its height. */
export const getImageAspectRatio = (name: string) => {
  const drawing = find(name);
  return drawing ? drawing.width / drawing.height : 1;
};

/** A missing width or height follows from the other one. Without both the drawing has its own size. */
function sizeOf({ width, height, name }: SvgImageProps, drawing: Drawing) {
  const ratio = getImageAspectRatio(name);
  return {
    width: width ?? (typeof height === 'number' ? height * ratio : drawing.width),
    height: height ?? (typeof width === 'number' ? width / ratio : drawing.height),
  };
}

/** One of the app's illustrations; a name it does not have draws nothing. */
export const SvgImage = memo(function SvgImage(props: SvgImageProps) {
  const drawing = find(props.name);
  if (!drawing) return null;
  const { name: _, ...rest } = props;
  return (
    <Svg
      aria-hidden
      viewBox={`0 0 ${drawing.width} ${drawing.height}`}
      preserveAspectRatio={drawing.stretched ? 'none' : undefined}
      {...rest}
      {...sizeOf(props, drawing)}
    >
      {drawing.shapes.map(([kind, d]) => (
        <Path key={d} d={d} {...looks[kind]} />
      ))}
    </Svg>
  );
});
