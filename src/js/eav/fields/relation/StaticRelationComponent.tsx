import { observer } from 'mobx-react-lite';
import type { ItemsSection, StackSectionsItemsStore } from '@/components/selection';
import {
  type AbstractFieldCategoryFormController,
  AbstractFieldRelationFormController,
  type ChoiceItem,
  type FieldViewProps,
} from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { type FoundSection, RelationItemsNetworkService } from '@/eav/relations';
import { Typography } from '@/theme';
import { categoryPicker } from '../choice/categoryPicker';
import { chevronSign, FieldValueText } from '../choice/cellParts';
import { chooseInActionSheet, optionRow } from '../choice/chooseInActionSheet';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';
import { relationPicker } from './relationPicker';
import { convertRelationSectionToFormSectionProps } from './sections';

/** With this many options or more, a picker with a search opens instead of an action sheet. */
const MANY = 12;

type Props = FieldViewProps<AbstractFieldRelationFormController | AbstractFieldCategoryFormController>;

/** A choice from the field's options: a few of them in an action sheet, many in a picker with a search. */
export const StaticRelationComponent = observer(function StaticRelationComponent(props: Props) {
  const { controller, onUpdate } = props;
  const { appearance, editable, fieldOptions } = controller;
  const store = controller.store as unknown as StackSectionsItemsStore<object>;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);

  const chooseOfFew = () =>
    chooseInActionSheet({
      store,
      sections: store.sections
        .map(({ data }, index) => ({ key: String(index), data: data.map(optionRow(store)) }))
        .reverse(),
      onChosen: (key) => {
        clearLocalError();
        onUpdate?.({ external_id: fieldOptions.external_id, values: [key] });
      },
    });
  const chooseOfMany = () => {
    const itemsHelper = new RelationItemsNetworkService({ fieldOptions });
    return controller instanceof AbstractFieldRelationFormController
      ? relationPicker({ controller, onUpdate }, clearLocalError, itemsHelper)()
      : categoryPicker({ controller, onUpdate }, clearLocalError, { itemsHelper, parseJSON: readOptions })();
  };
  return (
    <StandardField
      controller={controller}
      localError={localError}
      defaultRightProps={editable ? chevronSign : undefined}
      onPress={() => (store.getSectionAsArray().length < MANY ? chooseOfFew() : chooseOfMany())}
    >
      <FieldValueText text={store.text} placeholder={appearance.placeholder} style={Typography.title.m} />
    </StandardField>
  );
});

/** Found records as options of a field that keeps plain ids. */
const readOptions = (sections: FoundSection<RelationValue>[]): ItemsSection<ChoiceItem>[] =>
  sections.map((section) => ({
    ...convertRelationSectionToFormSectionProps(section),
    data: section.data.map(({ value }) => ({ id: value.id, text: value.title })),
  }));
