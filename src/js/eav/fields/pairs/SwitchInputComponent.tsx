import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { useLayoutReport } from '@/eav/cells';
import { type AbstractCompositionCustomForm, type FieldViewProps, fieldView } from '@/eav/forms';
import { BorderRadius, ColorTheme, GlobalStyles } from '@/theme';
import { SharedBox } from '../frame';

/** Makes the other of the two fields editable. */
function swap([first, second]: AbstractCompositionCustomForm['forms']) {
  const [from, to] = first?.editable ? [first, second] : [second, first];
  if (!from?.editable) return;
  from.setEditable(false);
  to?.setEditable(true);
}

/** Two fields that are calculated from each other. Only one of them can be edited at a time. */
export const SwitchInputComponent = observer(function SwitchInputComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractCompositionCustomForm>) {
  const { forms } = controller;
  useEffect(() => {
    const [first, second] = forms;
    if (!second?.editable) return;
    second.setEditable(false);
    first?.setEditable(true);
  }, [forms]);

  return (
    <View style={styles.row} onLayout={useLayoutReport(controller.onLayout)}>
      <SharedBox style={styles.fields}>
        {forms.map((form, index) => {
          const Field = fieldView(form.Component, form);
          return (
            <View key={form.key} style={index > 0 && styles.separated}>
              {Field && <Field controller={form} onUpdate={onUpdate} />}
            </View>
          );
        })}
      </SharedBox>
      <AppearancePressable
        stateAppearancesType="default"
        Icon={{ name: 'SwitchButton', props: { Stroke: ColorTheme.BLACK } }}
        style={styles.swap}
        onPress={() => swap(forms)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  fields: { ...GlobalStyles.TextWrapper, minWidth: 0 },
  separated: { borderTopWidth: 1, borderTopColor: ColorTheme.EXTRA_LIGHT_GREY },
  swap: {
    width: 44,
    height: 44,
    justifyContent: 'center',
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
});
