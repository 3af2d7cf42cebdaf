import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  title: string;
  iconName: IconName;
  count?: number | string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** The highest count that is written out, as only one digit fits. */
const MOST = 9;

/** A dark tile on a card's band, with the number of records behind it. */
export function ActionCard({ title, iconName, count, style, onPress }: Props) {
  const records = Number(count ?? 0);
  const isMany = records > MOST;
  return (
    <AppearancePressable
      stateAppearancesType="default"
      pressableContainerStyle={style}
      style={styles.tile}
      onPress={onPress}
    >
      <SvgIcon name={iconName} width={24} height={24} Stroke={ColorTheme.WHITE} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {records > 0 && (
        <View style={[styles.counter, { paddingHorizontal: isMany ? 2 : 5 }]}>
          <Text style={styles.count}>{isMany ? `${MOST}+` : records}</Text>
        </View>
      )}
    </AppearancePressable>
  );
}

ActionCard.displayName = 'ActionCard';

const styles = StyleSheet.create({
  tile: {
    width: 120,
    flexDirection: 'column',
    justifyContent: 'center',
    rowGap: 4,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderRadius: BorderRadius.Default,
    backgroundColor: 'rgba(60, 60, 60, 0.24)',
  },
  title: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.WHITE },
  counter: {
    position: 'absolute',
    top: 8,
    right: 8,
    borderRadius: BorderRadius.Large,
    backgroundColor: ColorTheme.WHITE,
  },
  count: { ...FontStylesInter.Bold, ...FontSizeStyles['10_16'], color: ColorTheme.BLACK },
});
