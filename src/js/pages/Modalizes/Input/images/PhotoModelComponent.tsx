import { observer } from 'mobx-react-lite';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { SupportedDiffTypesFile } from '@/components/media';
import { TransitionView } from '@/platform/motion';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import type { PhotoModel } from './PhotoModel';

interface Props {
  model: PhotoModel;
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/** A photo with its rotation, and with a mark if it is excluded from adverts. */
export const PhotoModelComponent = observer(function PhotoModelComponent(props: Props) {
  const { model, resizeMode, style, imageStyle } = props;
  const { notAdvertise } = model;
  return (
    <View style={style}>
      <TransitionView
        transition={{ of: ['opacity'], duration: 300 }}
        style={[styles.badge, { opacity: Number(notAdvertise) }]}
        aria-hidden={!notAdvertise}
      >
        <Text style={styles.text}>Не выгружать</Text>
      </TransitionView>
      <SupportedDiffTypesFile
        uri={model.uri}
        mime={model.mime}
        resizeMode={resizeMode}
        ContainerStyle={style}
        style={[{ transform: [{ rotate: `${model.rotate}deg` }] }, imageStyle]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 8,
    left: 12,
    zIndex: 1,
    paddingHorizontal: 4,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.LIGHT_RED,
  },
  text: { ...FontStylesInter.Medium, ...FontSizeStyles['10_16'], color: ColorTheme.WHITE },
});
