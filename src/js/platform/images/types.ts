import type { ReactElement } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export interface RemoteImageProps {
  uri: string;
  /** Sent with the request for the picture. */
  headers?: Record<string, string>;
  /** "cover" fills the box, "contain" shows the whole picture. */
  fit?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
  onLoad?(): void;
  onError?(): void;
}

export type RemoteImageView = (props: RemoteImageProps) => ReactElement;
