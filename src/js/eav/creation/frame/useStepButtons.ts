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
  const act = async (action: () => void) => {
    const isCurrent = latest.begin();
    // Leaving a step while its input has the focus would lose the last typed text.
    await finishTyping();
    if (isCurrent()) action();
  };
  const next = debounce(
    // A required answer can be taken back while the press waits.
    () => act(() => model.rightButtonState !== 'disabled' && model.onNextButtonPressed()),
    NEXT_DELAY,
  );
  const instead = (action: () => void) => () => {
    next.cancel();
    void act(() => model.canLeave && action());
  };
  return {
    next: () => next(),
    back: instead(() => model.onPrevButtonPressed()),
    close: instead(() => model.closeWithAlert()),
    forget() {
      next.cancel();
      latest.cancel();
    },
  };
}

/** What the buttons around the steps do. Going back or leaving takes back a press of the main button, unless it acts already. */
export function useStepButtons(model: AbstractFullScreenModel): StepButtons {
  const buttons = useMemo(() => stepButtons(model), [model]);
  useEffect(() => buttons.forget, [buttons]);
  useUnsaved(
    () => Boolean(model.store?.didChange),
    () => !model.canLeave,
  );
  return buttons;
}
