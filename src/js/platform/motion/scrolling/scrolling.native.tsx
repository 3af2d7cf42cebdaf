import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { placeAt } from './following';
import type * as Declared from './scrolling';

export const useScrollOffset: typeof Declared.useScrollOffset = () => useSharedValue(0);

export function OffsetList<Item>({ offset, ...rest }: Declared.OffsetListProps<Item>) {
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    if (offset) offset.value = contentOffset.y;
  });
  return <Animated.FlatList removeClippedSubviews={false} {...rest} onScroll={onScroll} />;
}

export const FollowingView: typeof Declared.FollowingView = ({
  offset,
  opacity,
  translateY,
  style,
  ...rest
}) => {
  const following = useAnimatedStyle(() => {
    const place = placeAt({ opacity, translateY }, offset.value);
    return { opacity: place.opacity, transform: [{ translateY: place.translateY }] };
  });
  return <Animated.View {...rest} style={[style, following]} />;
};
