import { observer } from 'mobx-react-lite';
import { EavActionsComponent } from '@/eav/lists';
import type { TaskListModel } from '../TaskListModel';
import { useTaskCompleteActions } from '../useTaskCompleteActions';

/** The button under a row of the list of tasks. */
export const EavTaskListActions = observer(function EavTaskListActions({ item }: { item?: TaskListModel }) {
  const { text, completeTask, unCompleteTask, readyToAction } = useTaskCompleteActions({ taskModel: item });
  if (!readyToAction || !item) return null;
  const change = async () => {
    try {
      await (item.isCompleted ? unCompleteTask : completeTask)?.();
    } catch {
      // The request has told the user of the failure. The task stays as it was.
      return;
    }
    item.toggleCompleted();
  };
  return <EavActionsComponent actions={[{ title: text, primary: true, onPress: () => void change() }]} />;
});
