import { untracked } from 'mobx';
import { use } from 'react';
import { EKnobType, KnobModel, type KnobValues, StoryContext } from './ZemlarBookStoryModel';

function read<Type extends EKnobType>(
  type: Type,
  title: string,
  initial: KnobValues[Type],
  options?: readonly unknown[],
): KnobValues[Type] {
  const story = use(StoryContext);
  if (!story) return initial;
  // Untracked: changes of the value redraw the story, but the creation of the knob here must not.
  let knob = untracked(() => story.knobsModelMap.get(title));
  if (!knob) {
    knob = new KnobModel({ type, title, value: initial, options }) as KnobModel;
    story.setKnob(title, knob);
  }
  return knob.value as KnobValues[Type];
}

/** Called while a story draws: each gives the current value and puts a row into the story's panel. */
export const knobs = {
  text: (title: string, initial: string) => read(EKnobType.STRING, title, initial),
  number: (title: string, initial: number) => read(EKnobType.NUMBER, title, initial),
  boolean: (title: string, initial: boolean) => read(EKnobType.BOOLEAN, title, initial),
  arrayItem: <T>(title: string, initial: number, options: readonly T[]) => ({
    value: options[read(EKnobType.ARRAY_ITEM, title, initial, options)] as T,
  }),
};
