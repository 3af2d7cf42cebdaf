import { useLayoutEffect, useRef, useState } from 'react';
import { Text } from '@/base/text';
import { type FitTextView, fontSizeOf, smallestScale } from './fitting';

/** A browser does not shrink texts: they are measured at full size and drawn again in the size that fits. */
export const FitText: FitTextView = ({ style, ...rest }) => {
  const line = useRef<Text>(null);
  const [scale, setScale] = useState(1);
  const fontSize = fontSizeOf(style);

  useLayoutEffect(() => {
    const element = line.current as unknown as HTMLElement | null;
    if (!element) return;
    const fit = () => {
      const drawn = element.style.fontSize;
      const overflowsAt = (tried: number) => {
        element.style.fontSize = `${fontSize * tried}px`;
        return element.scrollWidth > element.clientWidth;
      };
      const smallest = smallestScale(fontSize);
      let wanted = 1;
      // Letters are whole pixels wide, so a text may shrink less than its font: each size is measured.
      while (wanted > smallest && overflowsAt(wanted)) {
        const share = (element.clientWidth - 1) / element.scrollWidth;
        wanted = Math.max(smallest, Math.floor(wanted * share * 50) / 50);
      }
      element.style.fontSize = drawn;
      setScale(wanted);
    };
    fit();
    const resized = new ResizeObserver(fit);
    resized.observe(element);
    // Until the app's font is loaded, letters of a substitute with other widths are shown.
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
