import { observer } from 'mobx-react-lite';
import { Fragment, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { BasicTextInput } from '@/base/inputs';
import { ScrollView } from '@/base/scrolling';
import { Spinner } from '@/base/spinner';
import { FadeIn } from '@/components/fadeIn';
import { FailureNote } from '@/components/failure';
import { relationPicker, relationPickerModel, renderRelationModalizeItem } from '@/eav/fields/relation';
import { AddOption, DefaultOptionRelationCell, type RelationStepProps, SectionTitle, styles } from './parts';
import { relationChooser } from './relationChooser';

type Search = ReturnType<typeof relationPickerModel>;

const Found = observer(function Found({ controller, search }: RelationStepProps & { search: Search }) {
  if (search.loading) return <Spinner />;
  if (search.sections.length === 0) {
    if (search.hasFailed) return <FailureNote text="Не удалось получить данные" onRetry={search.find} />;
    return <SvgImageHint imageName="Search" text={search.emptyText} />;
  }
  const { add } = relationChooser(controller);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
      {search.sections.map(({ key, title, data }) => (
        <Fragment key={key}>
          <View style={own.title}>
            <SectionTitle title={title} />
          </View>
          {data.map((item) => (
            <Fragment key={item.key}>
              {renderRelationModalizeItem({
                item,
                selected: false,
                choice: search.choice,
                onPress: () => add(item),
              })}
            </Fragment>
          ))}
        </Fragment>
      ))}
    </ScrollView>
  );
});

/** A relation step with its own search. */
export const StepWithoutCreateRelationComponent = observer(function StepWithoutCreateRelationComponent(
  props: RelationStepProps,
) {
  const { controller } = props;
  const { store, formOptions, networkProps } = controller;
  const itemsHelper = networkProps?.itemsHelper;
  const search = useMemo(() => relationPickerModel(controller, { itemsHelper }), [controller, itemsHelper]);

  if (!store.selected) {
    const { placeholder, value, onChangeText } = search.inputModel;
    return (
      <View style={own.fill}>
        <BasicTextInput
          {...{ placeholder, value, onChangeText }}
          isSearchBar
          TextInputProps={{ autoFocus: true }}
          containerStyle={own.input}
        />
        <Found {...props} search={search} />
      </View>
    );
  }
  return (
    <FadeIn style={own.fill}>
      <ScrollView contentContainerStyle={styles.list}>
        {store.selectedItems.map((item) => (
          <DefaultOptionRelationCell key={item.key} {...{ item, controller }} />
        ))}
        {formOptions.multiple && (
          <AddOption title="Добавить существующего" onPress={relationPicker(props, controller.clearError)} />
        )}
      </ScrollView>
    </FadeIn>
  );
});

const own = StyleSheet.create({ fill: { flex: 1 }, input: { margin: 16 }, title: { paddingHorizontal: 16 } });
