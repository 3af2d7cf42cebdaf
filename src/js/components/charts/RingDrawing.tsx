import { arc, pie } from 'd3-shape';
import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import type { PieDatum } from './types';

interface Ring {
  data: readonly PieDatum[];
  outerRadius: number;
  innerRadius: number;
  /** The gap between neighbouring slices, in degrees. */
  padAngle: number;
}

/** The slices that have a size, clockwise from the top, around the origin. */
export function ringSlices({ data, outerRadius, innerRadius, padAngle }: Ring) {
  const angles = pie<PieDatum>()
    .sort(null)
    .value(({ y }) => y)
    .padAngle((padAngle * Math.PI) / 180);
  return angles(data.filter(({ y }) => y > 0)).map((slice) => ({
    ...slice.data,
    path: arc()({ ...slice, outerRadius, innerRadius }) ?? '',
  }));
}

export const RingDrawing = memo(function RingDrawing({
  size,
  onPressData,
  ...ring
}: Ring & { size: number; onPressData?: (x: PieDatum['x']) => void }) {
  return (
    <Svg width={size} height={size} viewBox={`${-size / 2} ${-size / 2} ${size} ${size}`}>
      {ringSlices(ring).map(({ x, color, path }, index) => (
        <Path
          key={index}
          testID="ring_slice"
          d={path}
          fill={color}
          {...(onPressData && { onPress: () => onPressData(x) })}
        />
      ))}
    </Svg>
  );
});
