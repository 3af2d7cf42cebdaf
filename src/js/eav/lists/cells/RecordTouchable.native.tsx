import type { ComponentProps } from 'react';
import { Pressable, View } from 'react-native';
import { TouchableWithoutFeedback } from 'react-native-gesture-handler';
import type { RecordTouchable as Touchable } from './RecordTouchable';

export function RecordTouchable(props: ComponentProps<typeof Touchable>) {
  const { isGestureWrapper, onPress, style, children } = props;
  if (!isGestureWrapper) {
    return (
      <Pressable onPress={onPress} style={style}>
        {children}
      </Pressable>
    );
  }
  return (
    <TouchableWithoutFeedback onPress={onPress}>
      <View style={style}>{children}</View>
    </TouchableWithoutFeedback>
  );
}
