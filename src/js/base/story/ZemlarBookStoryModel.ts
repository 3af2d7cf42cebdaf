import { action, computed, makeObservable, observable } from 'mobx';
import { createContext } from 'react';

export enum EKnobType {
  STRING = 'STRING',
  NUMBER = 'NUMBER',
  ARRAY_ITEM = 'ARRAY_ITEM',
  BOOLEAN = 'BOOLEAN',
}

export interface KnobValues {
  [EKnobType.STRING]: string;
  [EKnobType.NUMBER]: number;
  /** The index of the chosen option. */
  [EKnobType.ARRAY_ITEM]: number;
  [EKnobType.BOOLEAN]: boolean;
}

/** One editable parameter of a story. */
export class KnobModel<Type extends EKnobType = EKnobType> {
  type: Type;
  title: string;
  value: KnobValues[Type];
  options?: readonly unknown[];

  constructor(knob: { type: Type; title: string; value: KnobValues[Type]; options?: readonly unknown[] }) {
    this.type = knob.type;
    this.title = knob.title;
    this.value = knob.value;
    this.options = knob.options;
    makeObservable(this, {
      type: observable,
      title: observable,
      value: observable,
      options: observable.ref,
      onChange: action.bound,
    });
  }

  onChange(value: KnobValues[Type]) {
    this.value = value;
  }
}

/** What one open story lets the developer change. */
export class ZemlarBookStoryModel {
  readonly knobsModelMap = observable.map<string, KnobModel>([], { deep: false });

  constructor() {
    makeObservable(this, { setKnob: action.bound, knobs: computed });
  }

  setKnob(title: string, knob: KnobModel) {
    this.knobsModelMap.set(title, knob);
  }

  get knobs() {
    return [...this.knobsModelMap.values()];
  }
}

/** Inside a story screen: its model. */
export const StoryContext = createContext<ZemlarBookStoryModel | undefined>(undefined);
