import { StyleSheet } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { Typography } from '@/theme';

export interface ActionProps {
  title: string;
  icon: IconName;
  color: string;
}

/** An icon and what a press on it does. */
export const Action = ({ title, icon, color }: ActionProps) => (
  <>
    <SvgIcon name={icon} width={24} height={24} Stroke={color} />
    <Text numberOfLines={1} style={[styles.title, { color }]}>
      {title}
    </Text>
  </>
);

export const ActionCell = ({ onPress, ...action }: ActionProps & { onPress: () => void }) => (
  <AppearancePressable stateAppearancesType="default" style={styles.cell} onPress={onPress}>
    <Action {...action} />
  </AppearancePressable>
);

const styles = StyleSheet.create({
  cell: { paddingVertical: 10 },
  title: { ...Typography.paragraph.m, flexShrink: 1, marginLeft: 8 },
});
