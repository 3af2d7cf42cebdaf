import { Text, type TextStyle } from 'react-native';
import { useReducedMotion } from '@/platform/motion';
import type { FloatingText as Declared } from './FloatingText';

const moving = { transitionProperty: 'top, font-size, line-height' } as TextStyle;

export const FloatingText: typeof Declared = ({ duration, style, children }) => {
  const still = useReducedMotion();
  return (
    <Text
      numberOfLines={1}
      style={[style, moving, { transitionDuration: `${still ? 0 : duration}ms` } as TextStyle]}
    >
      {children}
    </Text>
  );
};
