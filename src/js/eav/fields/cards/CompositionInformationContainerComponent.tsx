/*
 * Shows the fields of a composition in a card as read-only rows, all drawn by the
 * `InformationString` view. An empty composition keeps its card and says that there are no values.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { Text } from '@/base/text';
import { type AbstractCompositionCustomForm, type FieldViewProps, fieldView } from '@/eav/forms';
import { GlobalStyles } from '@/theme';
import { FieldCard } from './FieldCard';

/** The fields of a group, to be read. */
export const CompositionInformationContainerComponent = observer(
  function CompositionInformationContainerComponent({
    controller,
  }: FieldViewProps<AbstractCompositionCustomForm>) {
    const { forms, title, appearanceType } = controller;
    // One view is looked up for all rows, so the `Component` that each form names plays no part
    // here.
    const Row = fieldView('InformationString');
    // Nothing is drawn, not even the card, for the `string` appearance or when the row view is not
    // registered.
    if (appearanceType === 'string' || !Row) return null;
    return (
      <FieldCard title={title}>
        <View>
          {forms.map((form) => (
            <Row key={form.key} controller={form} />
          ))}
        </View>
        {forms.length === 0 && <Text style={GlobalStyles.FieldNotSet}>Нет значений</Text>}
      </FieldCard>
    );
  },
);
