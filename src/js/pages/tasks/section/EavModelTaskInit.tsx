import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { TopBar } from '@/base/topBar';
import { FailureHint } from '@/components/failure';
import { ModalizeFooter } from '@/components/modalize';
import { Still } from '@/components/still';
import { type TaskCreationInputs, taskServiceInit, useTaskCreation } from '@/configs/task';
import { onePageLook } from '@/eav/creation/onePage';
import { type FormListRef, FormSave } from '@/eav/forms';
import { BlockFlatFieldViewer } from '@/eav/list-fields-viewer';
import type { InitData } from '@/eav/model';
import { popIfShown } from '@/eav/navigation';
import { useUnsaved } from '@/services/leaving';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { INTERNAL_ERROR, tellFailure } from '@/services/network';
import { mayHaveArrived } from '@/services/sending';
import { localNotifyService } from '@/services/toasts';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme } from '@/theme';
import { AbstractTaskBlockFieldsStore } from './AbstractTaskBlockFieldsStore';

type Props = TaskCreationInputs & ScreenProps;

/** The quick form for a new task of the card's record. */
export default observer(function EavModelTaskInit(props: Props) {
  const { initData } = taskServiceInit;
  useEffect(() => taskServiceInit.initIfMissing(), []);
  if (initData) return <TaskForm {...props} initData={initData} />;
  return (
    <View style={styles.page}>
      <TopBar title="Ошибка" showBack />
      <FailureHint text={INTERNAL_ERROR} onRetry={() => taskServiceInit.initIfMissing()} />
    </View>
  );
});

const TaskForm = observer(function TaskForm(props: Props & { initData: InitData }) {
  const { componentId, model_related, onNewTask, initData } = props;
  const list = useRef<FormListRef['current']>(null);
  const store = useMemo(
    () => new AbstractTaskBlockFieldsStore(initData, taskServiceInit.config, list),
    [initData],
  );
  const [save] = useState(() => new FormSave());
  const { createTask } = useTaskCreation();
  useUnsaved(() => store.didChange);
  const isUnsure = useRef(false);
  // Without an answer the task may have been created, so the list is updated when the form closes.
  useEffect(() => () => void (isUnsure.current && onNewTask()), [onNewTask]);

  const create = async () => {
    if (!mainUserInfoStore.user) return localNotifyService.showError('Внутренняя ошибка');
    const result = await save.create(store, {
      send: (otherEntities) => createTask({ model_related, otherEntities }),
    });
    isUnsure.current = result.outcome === 'failed' && mayHaveArrived(result.failure);
    if (result.outcome === 'failed') tellFailure(result.failure);
    if (result.outcome !== 'saved') return;
    const record = result.reply?.data;
    if (!record) void localNotifyService.showSuccess('Задача создана, обновите список');
    // If the user is on another screen, a toast tells of the new task.
    else if (!NavigationService.isInUse(componentId)) void localNotifyService.showSuccess('Задача создана');
    void popIfShown(componentId);
    if (record) onNewTask(record);
  };

  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <TopBar title="Создать задачу" showBack />
      <Still when={save.saving}>
        <BlockFlatFieldViewer
          ref={list}
          formControllerSections={store.visibleFields}
          {...onePageLook({ ListFooterComponent: null })}
        />
      </Still>
      <ModalizeFooter
        needToShowLine
        supportBottomSafeArea
        loading={save.saving}
        Right={{ title: 'Создать', onPress: () => void create() }}
      />
    </ZemlarKeyboardAvoidingView>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: ColorTheme.WHITE } });
