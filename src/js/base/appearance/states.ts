import type { ReactNode } from 'react';
import { mergeDeep } from './mergeDeep';
import type { StateName, StateTable } from './types';

/** The error and disabled states override a press; a press overrides any other state. */
export function getLocalStateForAppearanceComponent(pressed: boolean, state?: StateName): StateName {
  if (state === 'disabled' || state === 'error') return state;
  return pressed ? 'pressed' : (state ?? 'default');
}

export function getAppearancePropsForState<Look>(given: {
  state: StateName;
  stateAppearances?: StateTable<Look>;
}): Look | undefined {
  return given.stateAppearances?.[given.state] ?? given.stateAppearances?.default;
}

/** The tables that are complete already. Most pressables use a shared one. */
const complete = new WeakSet<object>();

/** Only one state's style is applied, so each also gets the values of `default`, such as the radius. */
export function completeStates<Look extends object>(table: StateTable<Look>): StateTable<Look>;
export function completeStates<Look extends object>(table?: StateTable<Look>): StateTable<Look> | undefined;
export function completeStates<Look extends object>(table?: StateTable<Look>) {
  if (!table || complete.has(table)) return table;
  const states = Object.entries(table) as [StateName, Look][];
  const completed = Object.fromEntries(
    states.map(([state, look]) => [state, mergeDeep(table.default, look)]),
  ) as StateTable<Look>;
  complete.add(completed);
  return completed;
}

/** Draws a part of an element, which may be a function of the element's state. */
export function drawAppearanceComponent<Props>(given: {
  component: ReactNode | ((props: Props) => ReactNode);
  props: Props;
}): ReactNode {
  return typeof given.component === 'function' ? given.component(given.props) : given.component;
}
