const { createElement, useContext } = require('react');

const kit = jest.requireActual('react-native-safe-area-context');
const { SafeAreaInsetsContext: Insets } = kit;
const none = { top: 0, right: 0, bottom: 0, left: 0 };
/** A status bar and three buttons. */
const window = { ...none, top: 24, bottom: 48 };

/**
 * On Android a provider gets the system's bars only as far as they cover it (SafeAreaUtils.kt). In a modal
 * that is about to rise it lies below the window, and gets them only after the animation.
 */
const SafeAreaProvider = ({ children }) =>
  createElement(Insets, { value: useContext(Insets) ? none : window }, children);

module.exports = {
  ...kit,
  SafeAreaProvider,
  useSafeAreaInsets: () => useContext(Insets),
  initialWindowMetrics: { insets: window },
};
