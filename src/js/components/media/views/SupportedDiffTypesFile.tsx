import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { type ImagePresetName, PlatformPhoto } from '@/base/avatar';
import { type ShownFile, SupportedFileTypesDocView } from './SupportedFileTypesDocView';

interface Props {
  /** An address of the platform, of this device or of its photo library. */
  uri?: string | null;
  mime?: string;
  /** One of the sizes in which the platform gives pictures. */
  preset?: ImagePresetName;
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  ContainerStyle?: StyleProp<ViewStyle>;
  /** The file's name and type are shown if there is no picture to show. */
  file?: ShownFile;
  label?: string;
}

/** Shows any picture: of the platform, of the device, or of its photo library. */
export function SupportedDiffTypesFile({
  uri,
  mime,
  resizeMode,
  style,
  ContainerStyle,
  file,
  ...rest
}: Props) {
  return (
    <View style={ContainerStyle}>
      <PlatformPhoto
        {...rest}
        // The platform gives SVG pictures under an address with this ending.
        url={uri && mime === 'image/svg' ? `${uri}.svg` : (uri ?? '')}
        fit={resizeMode}
        style={[styles.full, style]}
        instead={
          <View style={styles.middle}>
            <SupportedFileTypesDocView file={file} />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  full: { width: '100%', height: '100%' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
