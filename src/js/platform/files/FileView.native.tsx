import { WebView } from '@expo/dom-webview';
import { Platform } from 'react-native';

/** What an iPhone's web view draws. HTML and SVG would run their scripts, and plain text has no encoding there. */
const drawn = /\.(pdf|docx?|xlsx?|pptx?|jpe?g|png|gif|webp|heic|mp4|mov|mp3|wav)$/i;

/** Android opens the app that the person has chosen for a kind of file. */
export const isShownInside = (path: string) => Platform.OS === 'ios' && drawn.test(path);

export const FileView = ({ path }: { path: string }) => (
  <WebView source={{ uri: path }} automaticallyAdjustContentInsets={false} />
);
