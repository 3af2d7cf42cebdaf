import { WebView } from '@expo/dom-webview';
import { Platform } from 'react-native';

/** What an iPhone's web view can show. HTML and SVG would run scripts, and plain text names no encoding. */
const drawn = /\.(pdf|docx?|xlsx?|pptx?|jpe?g|png|gif|webp|heic|mp4|mov|mp3|wav)$/i;

/** Android opens files in the app that the user has chosen for their type. */
export const isShownInside = (path: string) => Platform.OS === 'ios' && drawn.test(path);

export const FileView = ({ path }: { path: string }) => (
  <WebView source={{ uri: path }} automaticallyAdjustContentInsets={false} />
);
