import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { DEFAULT_SPACING } from '@/theme';
import type { PieDatum } from './types';
import { useDrawings } from './useDrawings';

interface CentreText {
  text: string;
  style?: StyleProp<TextStyle>;
}

interface Props {
  /** The ring is redrawn only if this is another array. */
  data: readonly PieDatum[];
  size: number;
  /** The ring's outer radius, in percent of `size`. */
  innerRadiusPercent?: number;
  lineWidth?: number;
  /** The gap between neighbouring slices, in degrees. */
  padAngle?: number;
  title?: CentreText;
  subTitle?: CentreText;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  onPressData?: (x: PieDatum['x']) => void;
}

/** A ring of coloured slices with texts in its hole. */
export function ChartPieWithInnerContent({ size, title, subTitle, children, ...props }: Props) {
  const { innerRadiusPercent = 50, lineWidth = DEFAULT_SPACING * 3, padAngle = 0 } = props;
  const drawings = useDrawings();
  const radius = (size * innerRadiusPercent) / 100;
  const square = { width: size, height: size };
  return (
    <View style={[styles.box, square, props.containerStyle]}>
      {Boolean(title || subTitle || children) && (
        <View style={[StyleSheet.absoluteFill, styles.hole]}>
          {title && <Text style={title.style}>{title.text}</Text>}
          {subTitle && <Text style={subTitle.style}>{subTitle.text}</Text>}
          {children}
        </View>
      )}
      {/* Without this view a browser draws the ring beneath the hole, where touches do not reach it. */}
      <View aria-hidden>
        {drawings && (
          <drawings.RingDrawing
            data={props.data}
            size={size}
            outerRadius={radius}
            innerRadius={radius - lineWidth}
            padAngle={padAngle}
            onPressData={props.onPressData}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'baseline' },
  hole: { alignItems: 'center', justifyContent: 'center' },
});
