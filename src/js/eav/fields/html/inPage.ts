import type { DOMProps } from 'expo/dom';

/** For a text within a page. It is as high as its content, and a finger on it scrolls the page. */
export const inPage: DOMProps = {
  matchContents: true,
  // The library would keep the width that the text had first, though the window turns.
  containerStyle: { width: '100%' },
  scrollEnabled: false,
  // Android's web view would keep the touch from what lies around it (DomWebView.kt, onTouch).
  nestedScrollEnabled: false,
  // An iPhone would move the text where it passes beneath the system's bar.
  contentInsetAdjustmentBehavior: 'never',
};
