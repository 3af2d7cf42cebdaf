import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FadeIn } from '@/components/fadeIn';
import {
  type AbstractCompositionCustomForm,
  AbstractFieldBooleanFormController,
  type FieldViewProps,
  fieldView,
} from '@/eav/forms';
import { BorderRadius, ColorTheme } from '@/theme';

interface Props extends FieldViewProps<AbstractCompositionCustomForm> {
  style?: StyleProp<ViewStyle>;
}

function Field(props: FieldViewProps) {
  const Shown = fieldView(props.controller.Component);
  return Shown && <Shown {...props} />;
}

/** A group that begins with a switch: its other fields stand under it only while that is on. */
export const ExpandedBooleanCompositionCustomFormComponent = observer(
  function ExpandedBooleanCompositionCustomFormComponent({ controller, style, onUpdate }: Props) {
    const [first, ...others] = controller.forms;
    const isOpen = first instanceof AbstractFieldBooleanFormController && first.selectedItemIsTrue;
    return (
      <View style={[styles.group, style]}>
        {first && <Field controller={first} onUpdate={onUpdate} />}
        {isOpen &&
          others.map((form) => (
            <FadeIn key={form.key}>
              <View style={[styles.separator, controller.appearance.itemsSeparatorStyle]} />
              <Field controller={form} onUpdate={onUpdate} />
            </FadeIn>
          ))}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  group: { borderRadius: BorderRadius.Default, overflow: 'hidden', backgroundColor: ColorTheme.WHITE },
  separator: { height: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
});
