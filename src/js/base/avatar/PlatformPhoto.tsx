import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { RemoteImage } from '@/platform/images';
import { createUrlWithParams, renewIfRefused } from '@/services/network';
import type { ImagePresetName } from './ImagePreset';
import { platformHeaders } from './platformHeaders';

interface Props {
  url: string;
  preset?: ImagePresetName;
  fit?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  label?: string;
  /** Shown until the picture is loaded. */
  behind?: ReactNode;
  /** Shown if the picture cannot be loaded; by default the same as `behind`. */
  instead?: ReactNode;
}

/** One attempt to load the picture. It keeps its headers: a renewed token must not reload a shown picture. */
interface Try {
  address: string;
  headers: Record<string, string>;
  state: 'loading' | 'shown' | 'failed';
  /** Whether an earlier attempt with another token has failed. */
  isRepeated?: boolean;
}

const addressOf = (url: string, preset?: ImagePresetName) => {
  try {
    return createUrlWithParams(url, preset && { preset });
  } catch {
    return '';
  }
};

/**
 * A picture of the platform, in one of its sizes and with the signed-in user's token. It is requested again
 * for another address and, after a failure, with a renewed token.
 */
export const PlatformPhoto = observer(function PlatformPhoto({
  url,
  preset,
  fit,
  style,
  label,
  behind,
  instead = behind,
}: Props) {
  const address = addressOf(url, preset);
  const headers = platformHeaders(address);
  const [latest, setTry] = useState<Try>({ address, headers, state: 'loading' });

  const refused = latest.state === 'failed' && latest.headers.Authorization !== headers.Authorization;
  if (latest.address !== address || refused)
    setTry({ address, headers, state: 'loading', isRepeated: refused });
  if (!latest.address || latest.state === 'failed') return instead;

  const fail = () => {
    report('failed')();
    // A refused token is renewed for another attempt. Only once: the platform may refuse the photo itself.
    if (!latest.isRepeated) renewIfRefused(latest.address).catch(() => {});
  };
  const report = (state: Try['state']) => () => setTry((now) => (now === latest ? { ...now, state } : now));
  return (
    <>
      {latest.state !== 'shown' && behind}
      <RemoteImage
        key={`${latest.address} ${latest.headers.Authorization}`}
        uri={latest.address}
        headers={latest.headers}
        fit={fit}
        style={[style, latest.state !== 'shown' && { opacity: 0 }]}
        label={label}
        onLoad={report('shown')}
        onError={fail}
      />
    </>
  );
});
