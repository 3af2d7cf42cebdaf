import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { ProfileCell } from '@/components/profileCell';
import type { RelationRecord } from '@/eav/forms';
import { useRelationRoute } from '@/eav/navigation';
import { getAvatarForRelationItem, getPositionFromRelationItem, isSpecialItem } from '@/eav/relations';
import { Color, ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { block } from './block';

interface Props {
  value: RelationRecord;
  style?: StyleProp<ViewStyle>;
}

/** A person, with the ways to reach them. */
export function UserRelationWithConnectionButtonCell({ value, style }: Props) {
  const { checkRelationItem } = useRelationRoute();
  if (isSpecialItem(value)) return null;
  const position = getPositionFromRelationItem(value);
  return (
    <View style={[styles.block, style]}>
      <ProfileCell
        avatarProps={{ size: 40, url: getAvatarForRelationItem(value) }}
        title={{ text: value.value.title, style: styles.name }}
        subTitle={position ? { text: position, style: styles.position } : undefined}
      />
      <AppearancePressable
        stateAppearancesType="secondary-button-accent"
        style={styles.button}
        Text={{ title: 'Связаться  ' }}
        Icon={{ name: 'Chat', props: { width: 24, height: 24 } }}
        onPress={() => checkRelationItem({ item: value, couldEdit: false, onChange: () => {} })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { ...block, rowGap: DEFAULT_SPACING * 3 },
  name: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
  position: { ...Typography.label_light.l, color: Color.text.secondary },
  button: { height: 44, justifyContent: 'center' },
});
