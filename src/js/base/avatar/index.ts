export { Avatar, type AvatarProps } from './Avatar';
export { ImagePreset, type ImagePresetName } from './ImagePreset';
export { PlatformPhoto } from './PlatformPhoto';
export { platformHeaders } from './platformHeaders';
