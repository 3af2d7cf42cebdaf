import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';

/** Turns what it holds, one second a round. */
export function Turning({
  children,
  size,
}: {
  children: ReactNode;
  size: { width: number; height: number };
}) {
  const turn = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[size, { transform: [{ rotate }] }]}>{children}</Animated.View>;
}
