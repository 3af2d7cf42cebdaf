import { Platform, Share } from 'react-native';
import type { Sharing } from './types';

export const sharing: Sharing = {
  async shareLink({ url, title }) {
    // Android shares the message alone, iOS would show the same link twice.
    await Share.share({ url, title, ...(Platform.OS === 'android' && { message: url }) });
    return true;
  },
};
