import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import {
  type AppearanceName,
  AppearancePressable,
  Appearances,
  type PressableAppearance,
  type StateName,
  type StateTable,
} from '@/base/appearance';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';

interface Props {
  title?: string;
  /** Shown in a pill unless it is 0. */
  count?: number;
  focused?: boolean;
  iconName?: IconName;
  onPress?: () => void;
  /** Wins over `focused`. */
  forcedState?: StateName;
  appearance?: StateTable<PressableAppearance> | AppearanceName;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function DefaultChips(props: Props) {
  const { title, count, focused, iconName, onPress, appearance: table = Appearances.defaultChips } = props;
  return (
    <AppearancePressable
      stateAppearances={typeof table === 'string' ? Appearances[table] : table}
      state={props.forcedState ?? (focused ? 'focused' : undefined)}
      style={props.style}
      onPress={onPress}
    >
      {({ appearance }) => (
        <>
          {iconName && <SvgIcon width={20} height={20} {...appearance?.iconProps} name={iconName} />}
          <Text numberOfLines={1} style={[appearance?.textStyle, styles.title, props.textStyle]}>
            {title}
          </Text>
          {count ? <Text style={styles.count}>{count}</Text> : null}
        </>
      )}
    </AppearancePressable>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  count: {
    marginRight: DEFAULT_SPACING,
    paddingHorizontal: DEFAULT_SPACING * 2,
    paddingBottom: 2,
    borderRadius: BorderRadius.Default,
    overflow: 'hidden',
    backgroundColor: ColorTheme.BLUE_600P,
    ...Typography.label.m,
    color: ColorTheme.WHITE,
  },
});
