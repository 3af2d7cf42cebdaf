/*
 * Renders a form field in a generic way, using the first selected item of its store to decide how.
 * If that item is a `TextFieldStore`, the field is a text input bound to it; otherwise it is a
 * button that opens an action sheet through `choose`. The sheet writes the chosen key back into
 * the same store, and the observer redraws the field with its new text or error.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { BasicTextInput } from '@/base/inputs';
import { type AbstractFilterFormController, TextFieldStore } from '@/eav/forms';
import { StackSectionsItemsStore } from '@/eav/selection';
import { toActionSheetModalize } from '@/services/sheets';
import { ColorTheme, Typography } from '@/theme';

/** Offers the field's choices; the one that stands for none empties it. */
function choose({ store, clearError }: AbstractFilterFormController) {
  // Other kinds of store have no sections to offer, so a press does nothing. The check also
  // narrows the type for the code below.
  if (!(store instanceof StackSectionsItemsStore)) return;
  void toActionSheetModalize({
    sections: store.sections.map(({ key, data }) => ({
      key,
      data: data.map((item) => ({ key: store.getKey(item), title: store.getTitle?.(item) ?? '' })),
    })),
    selectedKeys: store.selectedKeys,
    // Each choice passes a single key, so the sheet never adds to an earlier selection. The key
    // `not_selected` clears the store instead of being stored as a value.
    onKeySelected: (key) => {
      if (key === 'not_selected') store.clear();
      else store.setKeys([key]);
      // Runs for both branches, as an old error no longer describes the new choice.
      clearError();
    },
  });
}

/** A field whose own view is not there: texts are typed, anything else is chosen from a sheet. */
export const PlainField = observer(function PlainField({
  controller,
}: {
  controller: AbstractFilterFormController;
}) {
  const { label } = controller.fieldOptions;
  // Falls back to the label when the placeholder is null or undefined; an empty string is kept.
  const placeholder = controller.appearance.placeholder ?? label;
  // Undefined for other stores and for an empty selection, which both lead to the button.
  const row =
    controller.store instanceof StackSectionsItemsStore ? controller.store.selectedItems[0] : undefined;
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      {row instanceof TextFieldStore ? (
        <BasicTextInput placeholder={placeholder} value={row.value} onChangeText={row.setValue} />
      ) : (
        <AppearancePressable
          stateAppearancesType="RelationFilterFieldCell"
          aria-label={`${label}: ${controller.text || placeholder}`}
          Text={{ title: controller.text || placeholder, style: styles.value }}
          style={styles.choice}
          onPress={() => choose(controller)}
        />
      )}
      {controller.error.value ? <Text style={styles.error}>{controller.error.value}</Text> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  field: { rowGap: 4 },
  label: { ...Typography.paragraph.s, color: ColorTheme.GREY_PRIMARY },
  choice: { padding: 12 },
  value: { ...Typography.paragraph.m, color: ColorTheme.BLACK },
  error: { ...Typography.paragraph.s, color: ColorTheme.Red_600P },
});
