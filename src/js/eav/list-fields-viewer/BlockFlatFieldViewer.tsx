import { observer } from 'mobx-react-lite';
import { type Ref, use, useCallback, useImperativeHandle, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { FlatList } from '@/base/flatList';
import {
  type AbstractFilterFormController,
  type FieldEntities,
  type FieldViewProps,
  type FormListRef,
  fieldView,
} from '@/eav/forms';
import { EavPageModelDetailWrapperContext } from '@/eav/navigation';
import { OffsetList } from '@/platform/motion/scrolling';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { GlobalStyles } from '@/theme';
import { BlockOfFields } from './BlockOfFields';
import { scrollToField } from './scrollToField';
import type { FieldListAppearance, FormSection } from './types';

export interface BlockFlatFieldViewerProps {
  formControllerSections: readonly FormSection[];
  appearance?: FieldListAppearance;
  /** Shows only fields that hold a value. */
  showOnlySelectable?: boolean;
  filterForm?: (form: AbstractFilterFormController) => boolean;
  /** Called with every change that a field reports. */
  onUpdate?: FieldViewProps['onUpdate'];
  /** Given what the changed field adds to a body. */
  onEntityUpdate?: (entities: FieldEntities) => void;
  /** The blocks' titles, by the position of the block. */
  titles?: readonly (string | undefined)[];
  maximumPerBlockVisibleFields?: number;
  mainListStyle?: StyleProp<ViewStyle>;
  mainListContentStyle?: StyleProp<ViewStyle>;
  toggleTitle?: { enhanced: string };
  ref?: Ref<FormListRef['current']>;
}

function visibleSections(props: BlockFlatFieldViewerProps): readonly FormSection[] {
  const { formControllerSections, filterForm, showOnlySelectable } = props;
  if (!filterForm && !showOnlySelectable) return formControllerSections;
  return formControllerSections
    .map(({ key, blocks }) => ({
      key,
      blocks: {
        forms: blocks.forms.filter(
          (form) => (!showOnlySelectable || form.selected) && (filterForm?.(form) ?? true),
        ),
      },
    }))
    .filter(({ blocks }) => blocks.forms.length > 0);
}

/** Finds the field that a view has reported, also in groups. */
function findField(sections: readonly FormSection[], external_id: string) {
  const fields = sections.flatMap(({ blocks }) => blocks.forms);
  return (
    fields.find((form) => form.fieldOptions.external_id === external_id) ??
    fields.flatMap((form) => form.getExternalIdAndFieldArray()).find(([id]) => id === external_id)?.[1]
  );
}

const keyOf = ({ key }: FormSection) => key;

const BELOW_BAR = 10;

/** Blocks of fields in one scrolling list: the body of cards and forms. */
export const BlockFlatFieldViewer = observer(function BlockFlatFieldViewer(props: BlockFlatFieldViewerProps) {
  const { formControllerSections, appearance = {}, onUpdate, onEntityUpdate } = props;
  const { isChipsComponent } = appearance;
  const card = use(EavPageModelDetailWrapperContext);
  const sections = visibleSections(props);

  const list = useRef<FlatList<FormSection>>(null);
  useImperativeHandle(card?.fieldList, () => list.current as FlatList, []);
  useImperativeHandle(props.ref, () => ({
    scrollToOffset: (to) => scrollToField({ list: list.current, sections, ...to }),
  }));

  // A card's top bar lies over its list.
  const underBar = card?.barHeight ? { paddingTop: card.barHeight + BELOW_BAR } : undefined;

  const report = useCallback<NonNullable<FieldViewProps['onUpdate']>>(
    (change) => {
      onUpdate?.(change);
      const field = onEntityUpdate && findField(formControllerSections, change.external_id);
      const userId = mainUserInfoStore.user?.id;
      // `true` stands for an update: the result then contains an emptied field, too.
      if (field && userId) onEntityUpdate(field.getEntityForCreate(userId, true));
    },
    [formControllerSections, onUpdate, onEntityUpdate],
  );

  const renderForm = useCallback(
    (form: AbstractFilterFormController) => {
      const Field = fieldView((isChipsComponent && form.ChipComponent) || form.Component, form);
      return Field ? <Field controller={form} onUpdate={report} onEntityUpdate={onEntityUpdate} /> : null;
    },
    [isChipsComponent, report, onEntityUpdate],
  );

  const { blockSeparator, itemSeparator } = appearance;
  const separators = useMemo(
    () => ({
      Block: () => <View style={[GlobalStyles.FormBlockSeparator, blockSeparator]} />,
      Item: () => <View style={[GlobalStyles.FormSeparator, itemSeparator]} />,
    }),
    [blockSeparator, itemSeparator],
  );

  return (
    <OffsetList
      ref={list}
      data={sections as FormSection[]}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <BlockOfFields
          block={item}
          title={props.titles?.[index]}
          maximumVisibleFields={props.maximumPerBlockVisibleFields}
          renderForm={renderForm}
          FormSeparatorComponent={separators.Item}
          additionalFlatlistProps={appearance.additionalFormFlatlistProps}
          contentContainer={appearance.blocksContentContainer}
          toggleTitle={props.toggleTitle}
        />
      )}
      ItemSeparatorComponent={separators.Block}
      ListFooterComponent={footer}
      offset={card?.scrollY}
      onScrollToIndexFailed={() => list.current?.scrollToEnd()}
      scrollEventThrottle={28}
      // About as many as fit on a screen. The others are drawn later.
      initialNumToRender={4}
      maxToRenderPerBatch={5}
      windowSize={10}
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={props.mainListStyle}
      contentContainerStyle={[props.mainListContentStyle, underBar]}
      {...(appearance.additionalBlockFlatlistProps as object)}
    />
  );
});

const footer = <View style={GlobalStyles.FormSeparator} />;
