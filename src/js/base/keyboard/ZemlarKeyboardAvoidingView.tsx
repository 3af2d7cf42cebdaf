import { useEffect, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useWindowSize } from '@/platform/window';

interface Props extends Pick<ViewProps, 'children' | 'style' | 'testID' | 'pointerEvents'> {
  /** Room kept free above the keyboard, such as the height of a footer that stands there. */
  keyboardVerticalOffset?: number;
}

/** Keeps its content above the on-screen keyboard by giving up as much room as the keyboard covers of it. */
export function ZemlarKeyboardAvoidingView({ children, style, keyboardVerticalOffset = 0, ...rest }: Props) {
  const view = useRef<View>(null);
  const { height: windowHeight } = useWindowSize();
  const [bottom, setBottom] = useState(windowHeight);
  const keyboard = useKeyboardHeight();
  const shown = keyboard > 0;

  // Measured before padding is added: a view as high as its content would otherwise grow without end.
  useEffect(() => {
    // A field that takes the focus opens the keyboard while its modal still rises, and there the view stands too low.
    const measured = (y: number, height: number) => setBottom(Math.min(y + height, windowHeight));
    if (shown) view.current?.measureInWindow((_x, y, _width, height) => measured(y, height));
  }, [shown, windowHeight]);

  const covered = Math.max(0, bottom - (windowHeight - keyboard) + keyboardVerticalOffset);
  return (
    <View ref={view} style={[style, shown && { paddingBottom: covered }]} {...rest}>
      {children}
    </View>
  );
}
