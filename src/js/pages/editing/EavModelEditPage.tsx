import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { useHeavyPagePlaceholder } from '@/components/heavyPage';
import { ofApplication } from '@/eav/applications';
import { editPageContext, makeEditPageModel } from '@/eav/editing';
import { FieldsList } from '@/eav/fields/frame';
import { AbstractFieldImageFormController, type AbstractFilterFormController } from '@/eav/forms';
import { EavModel } from '@/eav/model';
import { EavPageContext, type EditedGroup, type EditPageInputs, useEavNavigation } from '@/eav/navigation';
import { AnalyticsService, E_ACTION_EAV_EVENTS } from '@/services/analytics';
import type { ScreenProps } from '@/services/navigation';
import { ColorTheme, Typography } from '@/theme';
import { closePage, editing } from './editScreen';

type Props = EditPageInputs & ScreenProps;

const TITLE = 'Редактировать';

/** Photos without which the user has saved stay in their field and go on uploading, to be saved later. */
const hasUnsavedPhotos = (field: AbstractFilterFormController) =>
  field instanceof AbstractFieldImageFormController && (field.leftOut > 0 || field.checkDidChange());

/** The groups of a record's fields. Each is edited and saved on its own page. */
export default function EavModelEditPage(props: Props) {
  const { preparing } = useHeavyPagePlaceholder();
  if (!preparing) return <Groups {...props} />;
  return (
    <View style={styles.page}>
      <TopBar title={TITLE} showBack onSpecificBack={() => closePage(props)} />
      <Spinner size="small" style={styles.notice} />
    </View>
  );
}

const Groups = observer(function Groups(props: Props) {
  const { initData, onNewCard } = props;
  const [cardModel, setCardModel] = useState(props.cardModel);
  const model = useMemo(() => makeEditPageModel({ cardModel, initData }), [cardModel, initData]);
  const navigation = useEavNavigation();
  const opener = useMemo(
    () => ({
      toEditForms(group: EditedGroup) {
        if (!model) return;
        navigation.toEditForms({
          ...group,
          networkLayer: model.networkLayer,
          cardModel,
          initData,
          onNewCard(record) {
            onNewCard(record);
            void ofApplication(record.application.alias, 'edit')?.onSaved?.(record);
            if ([...model.store.mapFields.values()].some(hasUnsavedPhotos)) return;
            // With a save the platform may have changed other groups, too: a completed task gets its date.
            setCardModel(new EavModel(record, initData));
          },
        });
      },
    }),
    [model, navigation, cardModel, initData, onNewCard],
  );

  if (!model) {
    return (
      <View style={styles.page}>
        <TopBar title="Ошибка" showBack onSpecificBack={() => closePage(props)} />
        <Text style={[styles.notice, styles.error]}>ошибка приложения</Text>
      </View>
    );
  }
  const onClose = () => {
    const route_alias = cardModel.application.alias;
    AnalyticsService.logEavActionEvent({ action: E_ACTION_EAV_EVENTS.edit_end, route_alias });
    void closePage(props);
  };
  return (
    <View style={styles.page}>
      <TopBar title={TITLE} showBack onSpecificBack={onClose} />
      <ZemlarKeyboardAvoidingView style={styles.page}>
        <EavPageContext value={editing}>
          <editPageContext.Provider value={opener}>
            <FieldsList
              fields={model.store.currentBlocks.flatMap(({ blocks }) => blocks.forms)}
              roomBelow={40}
            />
          </editPageContext.Provider>
        </EavPageContext>
      </ZemlarKeyboardAvoidingView>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  notice: { marginTop: 20 },
  error: { ...Typography.paragraph.m, color: ColorTheme.BLACK, textAlign: 'center' },
});
