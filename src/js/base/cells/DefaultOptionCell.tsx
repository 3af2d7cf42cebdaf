import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import {
  AppearancePressable,
  type AppearancePressableProps,
  Appearances,
  type TextSlot,
} from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { SvgIcon, type SvgIconProps } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { takeFirstLetters } from '@/utils/strings';

export interface DefaultOptionCellProps extends Omit<AppearancePressableProps, 'pressable' | 'children'> {
  Text?: TextSlot;
  subTitle?: { text?: string | null; style?: StyleProp<TextStyle> };
  /** The address of a picture. */
  avatar?: string | null;
  iconProps?: SvgIconProps;
  loading?: boolean;
  /** For a chosen item: the row cannot be pressed, and a cross at its end removes the item. */
  couldDelete?: boolean;
  onIconPress?: AppearancePressableProps['onPress'];
  children?: React.ReactNode;
}

/** An option of a picker, or an item of a list of chosen ones. */
export function DefaultOptionCell(props: DefaultOptionCellProps) {
  const {
    Text: title,
    subTitle,
    avatar,
    iconProps,
    loading,
    couldDelete,
    onIconPress,
    children,
    ...rest
  } = props;
  const name = typeof title?.title === 'string' ? title.title : '';
  const plain = !avatar && !iconProps && !subTitle?.text && !couldDelete;
  return (
    <AppearancePressable
      stateAppearances={Appearances.DEFAULT_OPTION}
      {...rest}
      pressable={!couldDelete && !loading}
      style={[styles.container, rest.style]}
    >
      {({ appearance }) => (
        <>
          {children}
          {loading && <ActivityIndicator size={24} color={ColorTheme.BLUE_600P} style={styles.left} />}
          {!!avatar && (
            <Avatar
              size={24}
              url={avatar}
              title={takeFirstLetters({ str: name, separator: '', lettersCount: 2 })}
              containerStyle={styles.left}
            />
          )}
          {iconProps && <SvgIcon {...iconProps} style={[styles.left, iconProps.style]} />}
          <View style={GlobalStyles.TextWrapper}>
            {title && (
              <Text
                {...title.props}
                numberOfLines={title.props?.numberOfLines ?? 1}
                style={[styles.title, appearance?.textStyle, plain && styles.centred, title.style]}
              >
                {title.title}
              </Text>
            )}
            {!!subTitle?.text && <Text style={[styles.subtitle, subTitle.style]}>{subTitle.text}</Text>}
          </View>
          {couldDelete && (
            <AppearancePressable
              testID={`${props.testID}_delete`}
              stateAppearances={Appearances.icon_blue}
              Icon={{ name: 'CloseSquare' }}
              onPress={onIconPress}
              style={styles.cross}
            />
          )}
        </>
      )}
    </AppearancePressable>
  );
}
DefaultOptionCell.displayName = 'DefaultOptionCell';

const styles = StyleSheet.create({
  container: { padding: DEFAULT_SPACING * 4, flexDirection: 'row', alignItems: 'center', columnGap: 0 },
  left: { marginRight: 12 },
  cross: { marginLeft: 12 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  centred: { textAlign: 'center' },
  subtitle: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['12_16'],
    marginTop: 4,
    color: ColorTheme.DARK_GREY,
  },
});
