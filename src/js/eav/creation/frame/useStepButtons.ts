import { action, observable } from 'mobx';
import { useEffect, useMemo } from 'react';
import { finishTyping } from '@/eav/forms';
import { useUnsaved } from '@/services/leaving';
import { debounce } from '@/utils/debounce';
import { Latest } from '@/utils/Latest';
import type { AbstractFullScreenModel } from './AbstractFullScreenModel';

/** The presses of a burst count as one, this long after the last. */
const NEXT_DELAY = 1000;

export type StepButtons = ReturnType<typeof stepButtons>;

function stepButtons(model: AbstractFullScreenModel) {
  const latest = new Latest();
  /** A press of the main button was seen, and is acted on later. */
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

/** What the buttons around the steps do. Going back or leaving takes back a press of the main button, unless it acts already. */
export function useStepButtons(model: AbstractFullScreenModel): StepButtons {
  const buttons = useMemo(() => stepButtons(model), [model]);
  useEffect(() => buttons.forget, [buttons]);
  useUnsaved(() => Boolean(model.store?.didChange));
  return buttons;
}
