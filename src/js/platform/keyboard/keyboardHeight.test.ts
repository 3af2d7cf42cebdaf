/** @jest-environment node */
import { Dimensions, Keyboard, Platform } from 'react-native';
import { watchKeyboardHeight } from './keyboardHeight.native';

const WINDOW = 900;
const KEYBOARD = 340;

/** The keyboard as ReactRootView.java's checkForKeyboardEvents reports it, without the system's bar below. */
const onAndroid = (bar: number) => ({
  height: KEYBOARD - bar,
  screenX: 0,
  screenY: WINDOW - KEYBOARD,
  width: 400,
});

/** The edge is measured from the top of the screen, where another app is. */
const inLowerHalf = { ...onAndroid(0), screenY: 2 * WINDOW - KEYBOARD };

/** The keyboard as RCTKeyboardObserver.mm reports it if movements are reduced. */
const onIPhone = { height: KEYBOARD, screenX: 0, screenY: 0, width: 400 };

test.each([
  { case: 'Android with gestures', OS: 'android', event: 'keyboardDidShow', endCoordinates: onAndroid(24) },
  { case: 'Android with buttons', OS: 'android', event: 'keyboardDidShow', endCoordinates: onAndroid(48) },
  { case: "half of Android's screen", OS: 'android', event: 'keyboardDidShow', endCoordinates: inLowerHalf },
  { case: 'an iPhone', OS: 'ios', event: 'keyboardWillShow', endCoordinates: onIPhone },
])('all that the keyboard covers: $case', ({ OS, event, endCoordinates }) => {
  Object.defineProperty(Platform, 'OS', { value: OS, configurable: true });
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 400, height: WINDOW, scale: 1, fontScale: 1 });
  const heard: Record<string, (event: unknown) => void> = {};
  Object.assign(Keyboard, {
    metrics: () => undefined,
    addListener(name: string, listener: (event: unknown) => void) {
      heard[name] = listener;
      return { remove() {} };
    },
  });
  const heights: number[] = [];
  watchKeyboardHeight((height) => heights.push(height));
  heard[event]?.({ endCoordinates });
  expect(heights).toEqual([0, KEYBOARD]);
});
