/*
 * Shows a card with at most four fields of a composition, taken from its nested forms as one flat
 * list. If there are more, a link opens a sheet with all the forms, wrapped in a single
 * composition. Entity updates from that sheet are passed on to this component's own
 * `onEntityUpdate`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import {
  AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  type FieldViewProps,
  fieldView,
} from '@/eav/forms';
import { AbstractFormsModalizeModel, toBottomSheetFormsModalize } from '@/eav/navigation';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { useMadeFrom } from '@/utils/useMadeFrom';
import { FieldCard } from './FieldCard';

/**
 * The link appears only above this number: four fields are all shown without it, while five give
 * four fields and the link.
 */
const MOST = 4;

/**
 * Wraps the forms in one composition so that the sheet treats them as a single form. Its title is
 * empty because the sheet has a title of its own.
 */
const asOneList = (forms: readonly AbstractFilterFormController[]) =>
  new AbstractCompositionCustomForm({
    key: '0',
    forms,
    title: { text: '' },
    component: 'StepListCompositionCustomFormComopnent',
  });

/** The first fields of a group, and a link to all of them. */
export const CollapsedCompositionComponent = observer(function CollapsedCompositionComponent({
  controller,
  onEntityUpdate,
}: FieldViewProps<AbstractCompositionCustomForm>) {
  const { forms, title } = controller;
  // Each form yields pairs of an external id and a field, and only the field is kept. The limit
  // thus counts single fields across all groups, not the groups.
  const fields = forms.flatMap((form) => form.getExternalIdAndFieldArray()).map(([, field]) => field);
  // Returns a getter, not the composition. It is called in `showAll`, when the sheet is opened.
  const getWhole = useMadeFrom(forms, asOneList);

  const showAll = () => {
    void toBottomSheetFormsModalize({
      model: new AbstractFormsModalizeModel({
        forms: [getWhole()],
        title: title ?? 'Информация',
        updateModel: { onEntityUpdate: (entity) => onEntityUpdate?.(entity) },
      }),
    });
  };
  return (
    <FieldCard title={title || 'Заголовок'}>
      <View>
        {fields.slice(0, MOST).map((field) => {
          // A field without a registered view is left out of the card, but it still takes one of
          // the four places and counts towards showing the link.
          const Field = fieldView(field.Component, field);
          return Field && <Field key={field.key} controller={field} />;
        })}
      </View>
      {fields.length > MOST ? (
        <DefaultCell
          stateAppearances={DefaultCellAppearances.text_button}
          Text={{ title: 'Показать еще', style: styles.more }}
          onPress={showAll}
        />
      ) : (
        <View style={styles.end} />
      )}
    </FieldCard>
  );
});

const styles = StyleSheet.create({
  more: { color: ColorTheme.BLUE_100P },
  end: { height: DEFAULT_SPACING },
});
