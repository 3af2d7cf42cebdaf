import { Image } from 'expo-image';
import type { RemoteImageView } from './types';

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
    contentFit={fit}
    style={style}
    accessible={!!label}
    accessibilityLabel={label}
    onLoad={onLoad}
    onError={onError}
  />
);
