import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { ModalizeFooterWithModel } from '@/components/footerModel';
import { useHeavyPagePlaceholder } from '@/components/heavyPage';
import type { FilterPageInputs } from '@/eav/filters/screen';
import { type AbstractFilterFormController, fieldView } from '@/eav/forms';
import { EavPageContext, popIfShown } from '@/eav/navigation';
import type { ScreenProps } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { EavFilterPageWrapperModel } from './EavFilterPageWrapperModel';
import { EavFilterTopBarWithTabs } from './EavFilterTopBarWithTabs';
import { EFilterTabKeys } from './EavFilterTopBarWithTabsModel';

/** Lets the user change a list's filter, and shows how many records it would find. */
export default observer(function EavFilterPageWrapper(props: FilterPageInputs & ScreenProps) {
  const { componentId, onApply } = props;
  const [inputs] = useState<FilterPageInputs>(props);
  const { preparing, PlaceHolder } = useHeavyPagePlaceholder();
  const model = useMemo(
    () => (preparing ? undefined : new EavFilterPageWrapperModel(inputs)),
    [preparing, inputs],
  );
  useEffect(() => model?.init(), [model]);
  const page = useMemo(() => ({ page: 'filter', onUpdate: model?.onUpdate }) as const, [model]);

  const apply = async () => {
    if (!model || !(await model.finish())) return;
    model.logFilterApply();
    onApply(model.store);
    void popIfShown(componentId);
  };
  return (
    <View style={styles.page}>
      <EavFilterTopBarWithTabs model={model?.topBarModel} />
      {model ? (
        <EavPageContext.Provider value={page}>
          <Content model={model} onApply={apply} />
        </EavPageContext.Provider>
      ) : (
        <PlaceHolder />
      )}
    </View>
  );
});

interface ContentProps {
  model: EavFilterPageWrapperModel;
  onApply: () => void;
}

const Content = observer(function Content({ model, onApply }: ContentProps) {
  const sections = model.currentSections;
  const { activeTab } = model.topBarModel;
  if (activeTab === EFilterTabKeys.none) return null;
  const hasChoice = activeTab === EFilterTabKeys.all || model.selectedForms.size > 0;
  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      {!hasChoice ? (
        <SvgImageHint imageName="Search" text="Ничего не выбрано" />
      ) : sections.length === 0 ? (
        <SvgImageHint imageName="Search" text="Ничего не найдено, попробуйте другой поисковой запрос" />
      ) : (
        <SectionList
          style={styles.page}
          contentContainerStyle={styles.fields}
          sections={sections}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => <Field controller={item} />}
          ItemSeparatorComponent={Line}
          renderSectionFooter={BlockEnd}
          stickySectionHeadersEnabled={false}
          keyboardShouldPersistTaps="handled"
        />
      )}
      <ModalizeFooterWithModel
        model={model.footerModel}
        needToShowLine
        onLeftPressed={model.clearFilters}
        onRightPressed={onApply}
      />
    </ZemlarKeyboardAvoidingView>
  );
});

const Field = observer(function Field({ controller }: { controller: AbstractFilterFormController }) {
  const FieldView = fieldView(controller.Component, controller);
  return FieldView && <FieldView controller={controller} />;
});

const Line = () => <View style={[GlobalStyles.FormSeparator, styles.line]} />;
const BlockEnd = () => <View style={[GlobalStyles.FormBlockSeparator, styles.blockEnd]} />;

const EDGE = DEFAULT_SPACING * 2;
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  fields: { paddingHorizontal: EDGE },
  line: { marginHorizontal: EDGE },
  blockEnd: { marginHorizontal: -EDGE },
});
