import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { AbstractFieldRelationFormController, FieldViewProps } from '@/eav/forms';
import { DefaultFieldCell, FloatingLabelContainer, labelMode } from '../frame';
import { FormRelationSelectedItemsComponent } from './FormRelationSelectedItemsComponent';
import { relationPicker } from './relationPicker';

/** Related records under a floating label. */
export const FormRelationComponent = observer(function FormRelationComponent(
  props: FieldViewProps<AbstractFieldRelationFormController>,
) {
  const { controller } = props;
  const { selected } = controller.store;
  const open = relationPicker(props, controller.clearError);
  return (
    <DefaultFieldCell model={controller} onPress={open}>
      <FloatingLabelContainer
        controller={controller}
        label={controller.title ?? ''}
        isRaised={selected}
        mode={labelMode(controller)}
        contentStyle={!selected && styles.empty}
      >
        <FormRelationSelectedItemsComponent {...props} onItemPress={open} />
      </FloatingLabelContainer>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({ empty: { marginTop: 16 } });
