import { useEffect, useRef, useState } from 'react';
import { Image } from 'react-native';
import { reachable } from '../http';
import { pictures } from './pictures';
import type { RemoteImageView } from './types';

/** The headers for which a picture is fetched by script. No script can set a browser's User-Agent. */
const needed = (headers: Record<string, string> = {}) =>
  Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'user-agent');

export const RemoteImage: RemoteImageView = ({
  uri,
  headers,
  fit = 'cover',
  style,
  label,
  onLoad,
  onError,
}) => {
  const request = JSON.stringify([uri, needed(headers)]);
  const plain = needed(headers).length === 0;
  const [fetched, setFetched] = useState<string>();
  const failed = useRef(onError);
  failed.current = onError;

  useEffect(() => {
    if (plain) return;
    const [address, sent] = JSON.parse(request) as [string, [string, string][]];
    const picture = pictures.take(request, reachable(address), Object.fromEntries(sent));
    let shown = true;
    picture.address.then(
      (objectUrl) => shown && setFetched(objectUrl),
      () => shown && failed.current?.(),
    );
    return () => {
      shown = false;
      setFetched(undefined);
      picture.release();
    };
  }, [request, plain]);

  const source = plain ? reachable(uri) : fetched;
  return (
    <Image
      source={source ? { uri: source } : undefined}
      resizeMode={fit}
      style={style}
      accessible={!!label}
      accessibilityLabel={label}
      onLoad={onLoad}
      onError={source ? onError : undefined}
    />
  );
};
