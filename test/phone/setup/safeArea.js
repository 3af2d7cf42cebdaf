const { createElement, useContext } = require('react');

const kit = jest.requireActual('react-native-safe-area-context');
const { SafeAreaInsetsContext: Insets } = kit;
const none = { top: 0, right: 0, bottom: 0, left: 0 };
/** A status bar and three buttons. */
const window = { ...none, top: 24, bottom: 48 };

/**
 * Android's provider counts what the system's bars cover of it where it stands (SafeAreaUtils.kt). One in a modal that is
 * about to rise stands below the window, and hears of the bars only when it has arrived.
 */
const SafeAreaProvider = ({ children }) =>
  createElement(Insets, { value: useContext(Insets) ? none : window }, children);

module.exports = {
  ...kit,
  SafeAreaProvider,
  useSafeAreaInsets: () => useContext(Insets),
  initialWindowMetrics: { insets: window },
};
