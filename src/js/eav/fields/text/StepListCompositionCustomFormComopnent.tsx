import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { useLayoutReport } from '@/eav/cells';
import { type AbstractCompositionCustomForm, type FieldViewProps, fieldView } from '@/eav/forms';
import { ColorTheme } from '@/theme';
import { SharedBox } from '../frame';

interface Props extends FieldViewProps<AbstractCompositionCustomForm> {
  style?: StyleProp<ViewStyle>;
}

/** The fields of a group one under the other, each in its own view, in one box with lines between them. */
export const StepListCompositionCustomFormComopnent = observer(
  function StepListCompositionCustomFormComopnent({ controller, style, ...report }: Props) {
    const { itemsSeparatorStyle } = controller.appearance;
    // A group with separators of its own is a plain list.
    const Frame = itemsSeparatorStyle ? View : SharedBox;
    return (
      <ScrollView keyboardShouldPersistTaps="handled" style={style} contentContainerStyle={styles.content}>
        <Frame onLayout={useLayoutReport(controller.onLayout)}>
          {controller.forms.map((form, index) => {
            const Field = fieldView(form.Component, form);
            return (
              <Fragment key={form.key}>
                {index > 0 && <View style={[styles.separator, itemsSeparatorStyle]} />}
                {Field && <Field controller={form} {...report} />}
              </Fragment>
            );
          })}
        </Frame>
      </ScrollView>
    );
  },
);

const styles = StyleSheet.create({
  // Else the group could scroll a bit, instead of the page: a switch's touch area extends beyond its row.
  content: { overflow: 'hidden' },
  separator: { height: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
});
