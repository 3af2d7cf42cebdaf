// Mocks of the native modules. The app's own code above them runs unchanged.

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
// The preset's `Text` does not tell nested texts that they are inside another one (Text.js).
jest.mock('react-native/Libraries/Text/Text', () => {
  const { createElement } = require('react');
  const { default: Text } = jest.requireActual('@react-native/jest-preset/jest/mocks/Text');
  const { default: InText } = require('react-native/Libraries/Text/TextAncestorContext');
  return {
    __esModule: true,
    default: (props) => createElement(InText, { value: true }, createElement(Text, props)),
  };
});
jest.mock('react-native-safe-area-context', () => require('./safeArea'));
// FlashList needs measured rows.
jest.mock('@shopify/flash-list', () => ({ FlashList: require('react-native').FlatList }));
// Like `DomWebView.kt` and `DomWebView.swift`: messages to a page that is not listening yet are lost. Here
// the page's state is the props of the view. A view with a file gets no messages.
jest.mock('@expo/dom-webview', () => {
  const { createElement, useEffect, useImperativeHandle, useRef, useState } = require('react');
  const { DOM_EVENT, DOM_READY, MATCH_CONTENTS_EVENT } = require('expo/src/dom/injection');
  function WebView({ ref, source, injectedJavaScript, injectedJavaScriptObject, containerStyle, onMessage }) {
    const [page] = useState(() => new EventTarget());
    const [known, setKnown] = useState(injectedJavaScriptObject?.initialProps.props ?? { source });
    useImperativeHandle(ref, () => ({
      injectJavaScript: (script) => void new Function('window', script)(page),
    }));
    const listener = useRef();
    listener.current = onMessage;
    useEffect(() => {
      const say = (type, data) =>
        listener.current?.({ nativeEvent: { data: JSON.stringify({ type, data }) } });
      const loading = setTimeout(() => {
        page.addEventListener(DOM_EVENT, ({ detail: { type, data } }) => {
          if (type === '$$props') setKnown(data.props);
        });
        say(DOM_READY);
        // When the page is asked for its size, it reports the width that it was given.
        if (injectedJavaScript?.includes(MATCH_CONTENTS_EVENT))
          say(MATCH_CONTENTS_EVENT, { width: 300, height: 72 });
      }, 100);
      return () => clearTimeout(loading);
    }, [page, injectedJavaScript]);
    return createElement('WebView', { ...known, style: containerStyle });
  }
  return { WebView };
});
// The address of the pages in a release, since there is no bundler.
jest.mock('expo/src/dom/base', () => ({ getBaseURL: () => 'file:///android_asset/www.bundle' }));
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  registerRootComponent: jest.fn(),
  isRunningInExpoGo: () => false,
}));
jest.mock('@/app/silenceConsole', () => ({ silenceConsole() {} }));

jest.mock('@/platform/device/settings', () => {
  const { CLIENTS } = require('../../../local-platform/samples/clients');
  const { REALM } = require('../../../local-platform/engine/settings');
  const host = 'http://localhost';
  return {
    readSettings: () => ({
      ...CLIENTS.development,
      environment: 'development',
      baseUrl: host,
      webUrl: host,
      popularRelationHost: host,
      javaUrl: host,
      authUrl: `${host}${REALM}`,
      suggestionsUrl: `${host}/suggestions`,
    }),
  };
});

const mockDone = async () => {};
const mockListener = () => ({ remove() {} });

jest.mock('expo-audio', () => ({
  setAudioModeAsync: mockDone,
  createAudioPlayer: jest.fn(() => ({
    addListener: mockListener,
    play() {},
    pause() {},
    setPlaybackRate() {},
    remove() {},
  })),
}));
jest.mock('expo-splash-screen', () => {
  const { splash } = require('../device').device;
  return {
    preventAutoHideAsync: async () => {
      splash.isHeld = true;
    },
    hide: () => splash.hide(),
  };
});
jest.mock('expo-updates', () => ({ isEnabled: false }));
