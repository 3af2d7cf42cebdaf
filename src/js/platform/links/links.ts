import { Linking } from 'react-native';
import { knownLink } from './schemes';
import type { Links } from './types';

export const links: Links = {
  async open(url) {
    knownLink(url);
    await Linking.openURL(url);
  },
  openSettings: () => Linking.openSettings(),
  launchUrl: () => Linking.getInitialURL(),
  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
