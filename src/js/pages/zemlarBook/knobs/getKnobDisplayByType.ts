import type { ComponentType } from 'react';
import { EKnobType, type KnobModel } from '@/base/story';
import { StoryBookArrayItemKnob } from './StoryBookArrayItemKnob';
import { StoryBookBooleanKnob } from './StoryBookBooleanKnob';
import { StoryBookNumberKnob, StoryBookTextKnob } from './StoryBookTextKnobs';

const displays = {
  [EKnobType.ARRAY_ITEM]: StoryBookArrayItemKnob,
  [EKnobType.BOOLEAN]: StoryBookBooleanKnob,
  [EKnobType.STRING]: StoryBookTextKnob,
  [EKnobType.NUMBER]: StoryBookNumberKnob,
};

/** The view that edits a knob of this type. */
export const getKnobDisplayByType = (type: EKnobType) =>
  displays[type] as ComponentType<{ model: KnobModel }>;
