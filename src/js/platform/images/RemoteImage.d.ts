import type { RemoteImageView } from './types';

/** A picture from the net, asked for with request headers. Give another `key` to ask for it again. */
export const RemoteImage: RemoteImageView;
