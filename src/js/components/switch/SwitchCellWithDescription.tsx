import { Pressable, StyleSheet, View } from 'react-native';
import { MySwitch } from '@/base/MySwitch';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

export interface SwitchCellWithDescriptionProps {
  title: string;
  description: string;
  selected: boolean;
  loading?: boolean;
  disabled?: boolean;
  onToggle(): void;
}

/** A setting: what it does on the left, its switch on the right; a press anywhere flips it. */
export function SwitchCellWithDescription(props: SwitchCellWithDescriptionProps) {
  const { title, description, selected, loading, disabled, onToggle } = props;
  return (
    <Pressable
      // Screen readers use the switch inside.
      accessible={false}
      tabIndex={-1}
      disabled={disabled}
      onPress={onToggle}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
      </View>
      <MySwitch
        aria-label={title}
        selected={selected}
        disabled={disabled}
        loading={loading}
        onSelectedChange={onToggle}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: ColorTheme.WHITE,
  },
  pressed: { backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY },
  texts: { flex: 1, rowGap: 4 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  description: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.GREY_PRIMARY },
});
