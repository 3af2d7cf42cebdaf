import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { TouchableWithoutFeedback } from 'react-native-gesture-handler';
import { RowPress } from '@/base/appearance';
import type { RecordTouchable as Touchable } from './RecordTouchable';

export function RecordTouchable(props: ComponentProps<typeof Touchable>) {
  const { isGestureWrapper, onPress, style, children } = props;
  if (!isGestureWrapper) {
    return (
      <RowPress role={onPress && 'button'} onPress={onPress} style={style}>
        {children}
      </RowPress>
    );
  }
  return (
    <TouchableWithoutFeedback accessible={false} onPress={onPress}>
      <View style={style}>{children}</View>
    </TouchableWithoutFeedback>
  );
}
