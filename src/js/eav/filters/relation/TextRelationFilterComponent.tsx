import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { FilterFieldCell, removeAction } from '@/eav/cells';
import type { FieldViewProps } from '@/eav/forms';
import { Color, DEFAULT_SPACING } from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { choiceCell, choiceIcon, FieldValue, useFieldUpdate } from '../frame';
import type { AbstractFilterFieldRelationFormController } from './AbstractFilterFieldRelationFormController';
import { openRelationPicker } from './openRelationPicker';
import { useTitles } from './useTitles';

/** The chosen records as one line of text, also when the filter excludes them. */
export const TextRelationFilterComponent = observer(function TextRelationFilterComponent(
  props: FieldViewProps<AbstractFilterFieldRelationFormController>,
) {
  const { controller } = props;
  const { store, appearance, formOptions, invert, selected } = controller;
  const update = useFieldUpdate(props);
  useTitles(controller);

  const clear = () => {
    LayoutAnimationNext();
    controller.clear();
    update([]);
  };
  const choose = () =>
    openRelationPicker(controller, (items) => {
      store.setSelectedItems(items);
      update([items]);
    });
  const text = selected && invert ? `Не равно: ${store.text}` : store.text;
  return (
    <FilterFieldCell
      {...choiceCell({ title: controller.title, text, selected, appearance, formOptions })}
      leftComponent={
        <AppearancePressable
          stateAppearances={Appearances.icon}
          Icon={{ name: invert ? 'NotEqual' : 'Equal' }}
          pressableContainerStyle={styles.equality}
          onPress={() => {
            controller.setInverted(!invert);
            update([]);
          }}
        />
      }
      defaultRightProps={choiceIcon}
      selectableRightProps={formOptions.editable ? removeAction(clear) : undefined}
      onPress={choose}
    >
      <FieldValue
        numberOfLines={1}
        text={text}
        placeholder={appearance.placeholder}
        style={selected && invert && styles.inverted}
      />
    </FilterFieldCell>
  );
});

const styles = StyleSheet.create({
  equality: { marginRight: DEFAULT_SPACING * 3 },
  inverted: { color: Color.text.error },
});
