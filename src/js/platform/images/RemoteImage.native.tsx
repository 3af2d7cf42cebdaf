import { Image } from 'expo-image';
import { Platform } from 'react-native';
import type { RemoteImageView } from './types';

// Else an iPhone would keep all pictures until its memory is full. Android has a limit of its own.
if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: 100_000_000 });

export const RemoteImage: RemoteImageView = ({
  uri,
  headers,
  fit = 'cover',
  style,
  label,
  onLoad,
  onError,
}) => (
  <Image
    source={{ uri, headers }}
    // A row that comes back shows its picture without decoding it again.
    cachePolicy="memory-disk"
    contentFit={fit}
    style={style}
    accessible={!!label}
    accessibilityLabel={label}
    onLoad={onLoad}
    onError={onError}
  />
);
