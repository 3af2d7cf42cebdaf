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
  /** Drawn until the picture is there. */
  behind?: ReactNode;
  /** Drawn in place of a picture that cannot be had; without it, what lies behind stays. */
  instead?: ReactNode;
}

/** One attempt to load the picture. It keeps its headers: a renewed token must not reload a shown picture. */
interface Try {
  address: string;
  headers: Record<string, string>;
  state: 'loading' | 'shown' | 'failed';
  /** It follows one that failed with another token. */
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
 * A picture of the platform in one of its sizes, asked for in the name of the signed-in person. Another address or,
 * after a failure, another token tries again.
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
    // If it was refused for its token, the renewed one tries again: once, as the platform may refuse the photo itself.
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
