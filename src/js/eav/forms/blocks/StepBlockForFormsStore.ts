import type { ComponentType } from 'react';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { BlockForFormsStore } from './BlockForFormsStore';

export type StepBlockView = ComponentType<{ model: StepBlockForFormsStore }>;

interface StepBlockProps {
  forms: readonly AbstractFilterFormController[];
  key: string;
  component?: StepBlockView;
}

/** The fields of one step, with the view that draws them. */
export class StepBlockForFormsStore extends BlockForFormsStore {
  readonly key: string;
  readonly component: StepBlockView | undefined;

  constructor({ forms, key, component }: StepBlockProps) {
    super(forms);
    this.key = key;
    this.component = component;
  }

  static readonly fromConfig = (props: StepBlockProps) => new StepBlockForFormsStore(props);
}
