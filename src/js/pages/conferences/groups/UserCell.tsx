import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Avatar } from '@/base/avatar';
import { CheckBox } from '@/base/checkBox';
import { Text } from '@/base/text';
import { Color, ColorTheme, GlobalStyles, Typography } from '@/theme';

interface Props {
  title?: string | null;
  avatar?: string | null;
  Right?: ReactNode;
}

/** A person's row. */
export const UserCell = ({ title, avatar, Right }: Props) => (
  <View style={styles.row}>
    <Avatar size={32} url={avatar} />
    <View style={[styles.body, GlobalStyles.FormSeparator]}>
      <Text numberOfLines={1} style={[GlobalStyles.FieldText, styles.title]}>
        {title}
      </Text>
      {Right}
    </View>
  </View>
);

interface SelectableProps extends Omit<Props, 'Right'> {
  isSelected(): boolean;
  onPress(): void;
}

export const SelectableUserCell = observer(function SelectableUserCell(props: SelectableProps) {
  const selected = props.isSelected();
  return (
    <Pressable
      role="checkbox"
      aria-checked={selected}
      style={({ pressed }) => pressed && styles.pressed}
      onPress={props.onPress}
    >
      <UserCell title={props.title} avatar={props.avatar} Right={<CheckBox selected={selected} />} />
    </Pressable>
  );
});

export const PeopleHeading = ({ title }: { title: string }) => <Text style={styles.heading}>{title}</Text>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12, paddingLeft: 16 },
  pressed: { backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: 12, height: 50, paddingRight: 16 },
  title: { flex: 1 },
  heading: {
    ...Typography.label.xl,
    paddingTop: 16,
    paddingBottom: 4,
    paddingHorizontal: 16,
    color: Color.text.secondary,
  },
});
