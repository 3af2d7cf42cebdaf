import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { type AbstractFilterFormController, type FieldViewProps, fieldView } from '@/eav/forms';
import { DEFAULT_SPACING } from '@/theme';

type Forms = readonly AbstractFilterFormController[];

interface Props extends Pick<FieldViewProps, 'onUpdate'> {
  formControllerSections: readonly { key: string; blocks: { forms: Forms } }[];
  /** Leaves out fields in which nothing is chosen. */
  showOnlySelectable?: boolean;
}

/** Fields as chips: one row for each section, which scrolls sideways. */
export const ChipsFieldSectionListComponent = observer(function ChipsFieldSectionListComponent(props: Props) {
  const { formControllerSections, showOnlySelectable, onUpdate } = props;
  const isShown = (form: AbstractFilterFormController) => !showOnlySelectable || form.selected;
  return (
    <View>
      {formControllerSections.map(({ key, blocks }) => (
        <ScrollView
          key={key}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.row}
        >
          {blocks.forms.filter(isShown).map((form) => (
            <Chip key={form.key} controller={form} onUpdate={onUpdate} />
          ))}
        </ScrollView>
      ))}
    </View>
  );
});

function Chip(props: FieldViewProps) {
  const View = fieldView(props.controller.ChipComponent, props.controller);
  return View ? <View {...props} /> : null;
}

const TOUCH_AREA = 6;

const styles = StyleSheet.create({
  // The scrolling row would cut the chips' touch areas off.
  row: {
    columnGap: DEFAULT_SPACING * 2,
    paddingHorizontal: DEFAULT_SPACING * 4,
    paddingVertical: TOUCH_AREA,
  },
});
