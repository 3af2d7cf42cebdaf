import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SupportedDiffTypesFile } from '@/components/media';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import type { PhotoModel } from './PhotoModel';

interface Props {
  model: PhotoModel;
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/** A photo as it will be: turned, and marked when it stays out of adverts. */
export const PhotoModelComponent = observer(function PhotoModelComponent(props: Props) {
  const { model, resizeMode, style, imageStyle } = props;
  const { notAdvertise } = model;
  const opacity = useSharedValue(Number(notAdvertise));
  useEffect(() => {
    opacity.value = withTiming(Number(notAdvertise));
  }, [notAdvertise, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <View style={style}>
      <Animated.View style={[styles.badge, fade]} aria-hidden={!notAdvertise}>
        <Text style={styles.text}>Не выгружать</Text>
      </Animated.View>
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
