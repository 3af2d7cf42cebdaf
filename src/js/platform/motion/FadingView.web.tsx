import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FadingView as Declared } from './FadingView';
import { FADE, fadeIn, filling } from './fade';
import { KeyframesView } from './KeyframesView';

/** React unmounts a view at once, so a clone of it fades out in its place. */
function fadeOut(element: HTMLElement) {
  const { parentElement: parent, offsetLeft, offsetTop, offsetWidth, offsetHeight } = element;
  const picture = element.cloneNode(true) as HTMLElement;
  queueMicrotask(() => {
    // If the whole screen was removed, there is nothing to fade.
    if (element.isConnected || !parent?.isConnected || !offsetWidth) return;
    for (const part of picture.querySelectorAll<HTMLElement>('*')) {
      part.removeAttribute('data-testid');
      part.style.animation = 'none';
    }
    picture.inert = true;
    picture.ariaHidden = 'true';
    picture.style.cssText += `;position:absolute;margin:0;left:${offsetLeft}px;top:${offsetTop}px;width:${offsetWidth}px;height:${offsetHeight}px`;
    parent.append(picture);
    picture.animate({ opacity: [1, 0] }, FADE).onfinish = () => picture.remove();
  });
}

export const FadingView: typeof Declared = ({ children, style }) => {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    return () => fadeOut(element);
  }, []);
  return (
    <View ref={view} style={style}>
      <KeyframesView movement={fadeIn} style={filling}>
        {children}
      </KeyframesView>
    </View>
  );
};
