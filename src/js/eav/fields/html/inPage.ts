import type { DOMProps } from 'expo/dom';

/** For a text within a page. It is as high as its content, and a finger on it scrolls the page. */
export const inPage: DOMProps = {
  matchContents: true,
  // Without this the text keeps its first width when the window turns.
  containerStyle: { width: '100%' },
  scrollEnabled: false,
  // With `true`, Android's web view would not let the page scroll (DomWebView.kt, onTouch).
  nestedScrollEnabled: false,
  // Else an iPhone would shift the text where it scrolls under the system's bar.
  contentInsetAdjustmentBehavior: 'never',
};
