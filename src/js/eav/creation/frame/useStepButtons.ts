import { action, observable } from 'mobx';
import { useEffect, useMemo } from 'react';
import { finishTyping } from '@/eav/forms';
import { useUnsaved } from '@/services/leaving';
import { debounce } from '@/utils/debounce';
import { Latest } from '@/utils/Latest';
import type { AbstractFullScreenModel } from './AbstractFullScreenModel';

/** Several quick presses count as one, which takes effect this long after the last. */
const NEXT_DELAY = 1000;

export type StepButtons = ReturnType<typeof stepButtons>;

function stepButtons(model: AbstractFullScreenModel) {
  const latest = new Latest();
  /** Whether a press of the main button has not taken effect yet. */
  const waiting = observable.box(false);
  const setWaiting = action((isWaiting: boolean) => waiting.set(isWaiting));
  const act = async (run: () => void) => {
    const isCurrent = latest.begin();
    // Leaving a step while its input has the focus would lose the last typed text.
    await finishTyping();
    if (!isCurrent()) return;
    setWaiting(false);
    run();
  };
  const next = debounce(
    // A required answer can be taken back while the press waits.
    () => void act(() => model.rightButtonState !== 'disabled' && model.onNextButtonPressed()),
    NEXT_DELAY,
  );
  const instead = (run: () => void) => () => {
    next.cancel();
    setWaiting(false);
    void act(run);
  };
  return {
    waiting,
    next() {
      setWaiting(true);
      next();
    },
    back: instead(() => model.onPrevButtonPressed()),
    close: instead(() => model.closeWithAlert()),
    forget() {
      next.cancel();
      latest.cancel();
      setWaiting(false);
    },
  };
}

/** The actions of the steps' buttons. Going back or leaving cancels a waiting press of the main button. */
export function useStepButtons(model: AbstractFullScreenModel): StepButtons {
  const buttons = useMemo(() => stepButtons(model), [model]);
  useEffect(() => buttons.forget, [buttons]);
  useUnsaved(() => Boolean(model.store?.didChange));
  return buttons;
}
