import { useEffect, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useWindowSize } from '@/platform/window';

interface Props extends Pick<ViewProps, 'children' | 'style' | 'testID' | 'pointerEvents'> {
  /** Additional space above the keyboard, for example for a footer. */
  keyboardVerticalOffset?: number;
}

/** Keeps its content above the on-screen keyboard by a padding as high as the covered part of the view. */
export function ZemlarKeyboardAvoidingView({ children, style, keyboardVerticalOffset = 0, ...rest }: Props) {
  const view = useRef<View>(null);
  const { height: windowHeight } = useWindowSize();
  const [bottom, setBottom] = useState(windowHeight);
  const keyboard = useKeyboardHeight();
  const shown = keyboard > 0;

  // Measured before the padding is added: else a view that is as high as its content would grow without end.
  useEffect(() => {
    // A focused field may open the keyboard while its modal still rises: the view is then measured too low.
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
