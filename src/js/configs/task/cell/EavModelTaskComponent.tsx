import { observer } from 'mobx-react-lite';
import { useContext, useLayoutEffect, useRef } from 'react';
import { Pressable, View } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { CheckBox } from '@/base/checkBox';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { tellUpdateFailure } from '@/eav/cards/source';
import { formatEavField } from '@/eav/model';
import { useEavNavigation } from '@/eav/navigation';
import { getAvatarForRelationItem } from '@/eav/relations';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ETaskFields, TASK_ALIAS } from '../constants';
import type { EavTask } from '../EavTask';
import { useTaskCompleteAction } from '../requestHooks';
import type { TaskAction } from '../requests';
import { showDialogAfterCompleteTask } from '../useTaskCompleteActions';
import { bottomTabTasksListContext } from './bottomTabTasksListContext';
import { styles } from './EavModelTaskComponent.styles';

interface Props {
  task: EavTask;
  /** Called after the platform has accepted the change. */
  onUpdateState?: (state: TaskAction) => void;
}

/** A task that can be ticked off in its list. */
export const EavModelTaskComponent = observer(function EavModelTaskComponent({ task, onUpdateState }: Props) {
  const { loading, action } = useTaskCompleteAction();
  const tab = useContext(bottomTabTasksListContext);
  const { toCardDetailByAlias } = useEavNavigation();
  const shown = useRef(task);
  useLayoutEffect(() => {
    shown.current = task;
  });

  const changeState = async () => {
    if (loading) return;
    const { isCompleted } = task;
    const state = isCompleted ? 'unComplete' : 'complete';
    try {
      await action({ task, action_state: state });
    } catch (failure) {
      return tellUpdateFailure(failure);
    }
    tab?.onChangeTaskState({ task, state });
    // The list may have been loaded again since the press.
    shown.current.setCompleted(!isCompleted);
    onUpdateState?.(state);
    if (task.isRelatedWithBid && state === 'complete') showDialogAfterCompleteTask(task);
  };

  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={task.isCompleted}
        aria-label={`Выполнена: ${task.title}`}
        style={styles.check}
        onPress={() => void changeState()}
      >
        {loading ? <Spinner aria-label="Сохраняется" /> : <CheckBox selected={task.isCompleted} />}
      </Pressable>
      <AppearancePressable
        stateAppearances={Appearances.defaultListItem}
        pressable={!loading}
        pressableContainerStyle={styles.content}
        style={styles.column}
        onPress={() => toCardDetailByAlias({ alias: TASK_ALIAS, cardId: task.id })}
      >
        <Text style={[styles.title, task.isCompleted && styles.completed]}>{task.title}</Text>
        <Details task={task} />
      </AppearancePressable>
    </View>
  );
});

const Details = observer(function Details({ task }: { task: EavTask }) {
  const responsible = task.mapFields.get(ETaskFields.responsible)?.getMainValue<'relation'>();
  const due = formatEavField({
    inputData: { field: task.mapFields.get(ETaskFields.finish_date_planned) },
    emptyPlaceholder: '...',
    timezone: mainUserInfoStore.timezone,
  });
  return (
    <View style={styles.details}>
      <Avatar size={24} url={getAvatarForRelationItem(responsible)} />
      <View style={styles.tags}>
        <Text style={styles.tag}>{due}</Text>
        {task.relatedApplication ? <Text style={styles.tag}>{task.relatedApplication}</Text> : null}
        {task.isOverdue ? <Text style={[styles.tag, styles.overdue]}>Просрочено</Text> : null}
      </View>
    </View>
  );
});
