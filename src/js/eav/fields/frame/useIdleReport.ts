import { reaction } from 'mobx';
import { useEffect } from 'react';
import type { AbstractFilterFormController } from '@/eav/forms';

interface Props {
  controller: AbstractFilterFormController;
  /** The state of the field's input. */
  state: 'focused' | 'pressed' | undefined;
  /** What is typed; read at every change, but only while the input is left alone. */
  getText: () => string;
  report: (text: string) => void;
}

/** For fields whose value follows every key: reports the value on mount, on blur, and when something else changes it. */
export function useIdleReport({ controller, state, getText, report }: Props) {
  const isFocused = state === 'focused';
  useEffect(() => {
    if (isFocused) return;
    return reaction(getText, report, { fireImmediately: true });
  }, [isFocused, getText, report]);

  useFocusOfField(controller, state);
}

/** Lets others leave a field alone while it is typed into. */
export function useFocusOfField(controller: AbstractFilterFormController, state: Props['state']) {
  const isFocused = state === 'focused';
  useEffect(() => {
    controller.setFocused(isFocused);
    return () => controller.setFocused(false);
  }, [controller, isFocused]);
}
