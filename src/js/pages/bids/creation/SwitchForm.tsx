import { StyleSheet } from 'react-native';
import { Appearances } from '@/base/appearance';
import { MySwitch } from '@/base/MySwitch';
import { Text } from '@/base/text';
import { FilterFieldCell } from '@/eav/cells';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  store: { selected: boolean; onSelectedChange: (selected: boolean) => void };
  appearance: { placeholder: string };
}

/** A switch among the fields of a form that belongs to no field. */
export const SwitchForm = ({ store, appearance: { placeholder } }: Props) => (
  <FilterFieldCell
    editable
    header={{}}
    stateAppearances={Appearances.FormAsTextField}
    aria-label={placeholder}
    onPress={() => store.onSelectedChange(!store.selected)}
  >
    <Text style={styles.title}>{placeholder}</Text>
    <MySwitch {...store} aria-label={placeholder} />
  </FilterFieldCell>
);

const styles = StyleSheet.create({
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], flex: 1, color: ColorTheme.BLACK },
});
