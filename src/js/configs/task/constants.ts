export const TASK_ALIAS = 'task';

export const ETaskFields = {
  finish_date_planned: 'finish_date_planned',
  template_id: 'template_id',
  state: 'state',
  name: 'name',
  model_related: 'model_related',
  bid: 'bid',
  responsible: 'responsible',
  related_application: 'related_application',
} as const;

/** Codes by which the options of the field "state" are known, whatever their ids. */
export enum EEavTaskState {
  active = '88911aa7b866328f603872cbaa0ada557c586997',
  completed = 'cfe5c2694262e43f67702477df9cc2b27be76b79',
}

/** The `color_id` of the status gradient that shows a task's state. */
export const TASK_STATE_COLORS = { [EEavTaskState.completed]: 3, [EEavTaskState.active]: 5 } as const;
