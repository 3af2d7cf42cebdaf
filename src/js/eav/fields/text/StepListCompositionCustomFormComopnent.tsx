import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type AbstractCompositionCustomForm, type FieldViewProps, fieldView } from '@/eav/forms';
import { ColorTheme } from '@/theme';

interface Props extends FieldViewProps<AbstractCompositionCustomForm> {
  style?: StyleProp<ViewStyle>;
}

/** The fields of a group one under the other, each in its own view. */
export const StepListCompositionCustomFormComopnent = observer(
  function StepListCompositionCustomFormComopnent({ controller, style, ...report }: Props) {
    return (
      <ScrollView keyboardShouldPersistTaps="handled" style={style} contentContainerStyle={styles.content}>
        {controller.forms.map((form, index) => {
          const Field = fieldView(form.Component);
          return (
            <Fragment key={form.key}>
              {index > 0 && <View style={[styles.separator, controller.appearance.itemsSeparatorStyle]} />}
              {Field && <Field controller={form} {...report} />}
            </Fragment>
          );
        })}
      </ScrollView>
    );
  },
);

const styles = StyleSheet.create({
  // A switch takes touches beyond its row: that would give the group a little to scroll, and take the page's drag.
  content: { overflow: 'hidden' },
  separator: { height: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
});
