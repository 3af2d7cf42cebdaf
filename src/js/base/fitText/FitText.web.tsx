import { useLayoutEffect, useRef, useState } from 'react';
import { Text } from 'react-native';
import { type FitTextView, fontSizeOf, smallestScale } from './fitting';

/** A browser shrinks no text by itself: measured at full size, drawn again in the size that fits. */
export const FitText: FitTextView = ({ style, ...rest }) => {
  const line = useRef<Text>(null);
  const [scale, setScale] = useState(1);
  const fontSize = fontSizeOf(style);

  useLayoutEffect(() => {
    const element = line.current as unknown as HTMLElement | null;
    if (!element) return;
    const fit = () => {
      const drawn = element.style.fontSize;
      element.style.fontSize = `${fontSize}px`;
      const wanted =
        element.scrollWidth > element.clientWidth ? element.clientWidth / element.scrollWidth : 1;
      element.style.fontSize = drawn;
      setScale(Math.max(smallestScale(fontSize), Math.floor(wanted * 50) / 50));
    };
    fit();
    const resized = new ResizeObserver(fit);
    resized.observe(element);
    // Until the typeface has come, another one stands in, with letters of other widths.
    void document.fonts?.ready.then(fit);
    return () => resized.disconnect();
  }, [fontSize, rest.children]);

  return (
    <Text
      {...rest}
      ref={line}
      style={[style, scale < 1 && { fontSize: fontSize * scale }]}
      numberOfLines={1}
    />
  );
};
