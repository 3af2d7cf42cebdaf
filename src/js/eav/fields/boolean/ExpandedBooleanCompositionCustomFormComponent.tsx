/*
 * Draws a group of fields in one box, where the first field governs the rest. The first is always
 * drawn if it exists; the others fade in below it, each under a separator, while the first is a
 * boolean field set to true. Each field is drawn by the view that its controller names.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FadeIn } from '@/components/fadeIn';
import { useLayoutReport } from '@/eav/cells';
import {
  type AbstractCompositionCustomForm,
  AbstractFieldBooleanFormController,
  type FieldViewProps,
  fieldView,
} from '@/eav/forms';
import { ColorTheme } from '@/theme';
import { SharedBox } from '../frame';

interface Props extends FieldViewProps<AbstractCompositionCustomForm> {
  style?: StyleProp<ViewStyle>;
}

/**
 * If no view is found for the controller's `Component`, nothing is drawn in its place and the
 * other fields are unaffected.
 */
function Field(props: FieldViewProps) {
  const Shown = fieldView(props.controller.Component, props.controller);
  return Shown && <Shown {...props} />;
}

/** A group that begins with a switch. Its other fields are shown while the switch is on. */
export const ExpandedBooleanCompositionCustomFormComponent = observer(
  function ExpandedBooleanCompositionCustomFormComponent({ controller, style, onUpdate }: Props) {
    // An empty group leaves `first` undefined and `others` empty, so only the box is drawn.
    const [first, ...others] = controller.forms;
    // The class check comes first because only a boolean controller has `selectedItemIsTrue` here.
    // If the first form is of another class, the others stay hidden.
    const isOpen = first instanceof AbstractFieldBooleanFormController && first.selectedItemIsTrue;
    return (
      <SharedBox style={style} onLayout={useLayoutReport(controller.onLayout)}>
        {first && <Field controller={first} onUpdate={onUpdate} />}
        {isOpen &&
          others.map((form) => (
            <FadeIn key={form.key}>
              <View style={[styles.separator, controller.appearance.itemsSeparatorStyle]} />
              <Field controller={form} onUpdate={onUpdate} />
            </FadeIn>
          ))}
      </SharedBox>
    );
  },
);

const styles = StyleSheet.create({
  separator: { height: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
});
