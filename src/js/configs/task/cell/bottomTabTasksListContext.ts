import { createContext } from 'react';
import type { EavTask } from '../EavTask';
import type { TaskAction } from '../requests';

export interface BottomTabTasksList {
  onChangeTaskState: (change: { task: EavTask; state: TaskAction }) => void;
}

/** The tab of tasks, for the cells inside it. */
export const bottomTabTasksListContext = createContext<BottomTabTasksList | undefined>(undefined);
