import { reaction } from 'mobx';
import { useEffect } from 'react';
import type { AbstractFilterFormController } from '@/eav/forms';

interface Props {
  controller: AbstractFilterFormController;
  /** The state of the field's input. */
  state: 'focused' | 'pressed' | undefined;
  /** Returns the typed text. Observed only while the input has no focus. */
  getText: () => string;
  report: (text: string) => void;
}

/** For fields whose value changes with every key: reports it on mount, on blur and after other changes. */
export function useIdleReport({ controller, state, getText, report }: Props) {
  const isFocused = state === 'focused';
  useEffect(() => {
    if (isFocused) return;
    return reaction(getText, report, { fireImmediately: true });
  }, [isFocused, getText, report]);

  useFocusOfField(controller, state);
}

/** Marks the field as focused while the user types, so that other code does not change it. */
export function useFocusOfField(controller: AbstractFilterFormController, state: Props['state']) {
  const isFocused = state === 'focused';
  useEffect(() => {
    controller.setFocused(isFocused);
    return () => controller.setFocused(false);
  }, [controller, isFocused]);
}
