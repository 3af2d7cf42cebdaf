/*
 * Draws a circle with up to three layers: initials or an icon, the photo, and the online dot. The
 * first layer is built once and handed to `PlatformPhoto`, which shows it while the photo loads or
 * if it fails; without an address it is drawn directly. Font, icon and corner radius all follow
 * from one number, the side found by `sizeOf`.
 */
import { observer } from 'mobx-react-lite';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme } from '@/theme';
import { AvatarTheme, avatarStyles as styles } from './Avatar.styles';
import { ImagePreset, type ImagePresetName } from './ImagePreset';
import { initialsSize } from './initialsSize';
import { PlatformPhoto } from './PlatformPhoto';

export interface AvatarProps {
  /** The diameter; without it the caller's `containerStyle` sizes the circle. */
  size?: number;
  /**
   * Null, undefined and an empty string all mean that there is no photo.
   */
  url?: string | null;
  preset?: ImagePresetName;
  /** The person's initials or a count. */
  title?: string;
  theme?: keyof typeof AvatarTheme;
  /** Drawn when there is no title. */
  svgName?: IconName;
  /** Whether the person is online. Without a value no dot is shown. */
  online?: boolean;
  /**
   * Applied last, so a width or height in it overrides `size` on the circle.
   */
  containerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/**
 * Takes the first number among size, width and height, else 40. A width such as `50%` is passed
 * over, as no font size can be computed from it.
 */
const sizeOf = ({ size, containerStyle }: AvatarProps) => {
  const { width, height } = StyleSheet.flatten(containerStyle) ?? {};
  return [size, width, height].find((side) => typeof side === 'number') ?? 40;
};

/** The circular picture of a person: the photo, and until it has loaded the initials or an icon. */
export const Avatar = observer(function Avatar(props: AvatarProps) {
  const { size, url, title, theme = 'blue', svgName = 'Person', online } = props;
  const colors = AvatarTheme[theme];
  const side = sizeOf(props);
  // Five sixths of the side, on whole device pixels: a side of 48 gives an icon of 40.
  const icon = PixelRatio.roundToNearestPixel((side * 5) / 6);

  // An undefined title brings the icon, but an empty one brings neither icon nor initials, leaving
  // the bare circle.
  const withoutPhoto = (
    <>
      {title === undefined && (
        <SvgIcon name={svgName} Stroke={ColorTheme.DARK_GREY} width={icon} height={icon} />
      )}
      {!!title && (
        <View
          style={[
            StyleSheet.absoluteFill,
            styles.initials,
            { backgroundColor: colors.background },
            props.titleContainerStyle,
          ]}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.title,
              { fontSize: initialsSize(title, side), color: colors.title },
              props.titleStyle,
            ]}
          >
            {title}
          </Text>
        </View>
      )}
    </>
  );

  // Without `size` the photo fills the circle by percentages, while its radius still comes from
  // `side`. The dot stands last to lie over the photo.
  return (
    <View style={[styles.circle, { width: size, height: size }, props.containerStyle]}>
      {url ? (
        <PlatformPhoto
          url={url}
          preset={props.preset ?? ImagePreset.Avatar}
          style={[styles.photo, { width: size ?? '100%', height: size ?? '100%', borderRadius: side }]}
          behind={withoutPhoto}
        />
      ) : (
        withoutPhoto
      )}
      {online !== undefined && (
        <View style={[styles.online, { backgroundColor: online ? ColorTheme.Green_600 : ColorTheme.GREY }]} />
      )}
    </View>
  );
});
