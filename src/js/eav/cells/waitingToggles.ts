import { action, observable } from 'mobx';

interface Toggle {
  /** The state that the chip shows already. */
  mark: boolean;
  apply: () => void;
}

/** The taps that have not reached their fields yet, by chip. */
const toggles = observable.map<object, Toggle>([], { deep: false });

export const waitingMark = (chip: object) => toggles.get(chip)?.mark;

export const waitForToggle = action((chip: object, toggle: Toggle) => void toggles.set(chip, toggle));

/** One action, so that the chip never shows the old state in between. */
export const applyToggle = action((chip: object) => {
  toggles.get(chip)?.apply();
  toggles.delete(chip);
});

/** Applies all waiting taps now. Called before the fields of a page are read or cleared. */
export const applyWaitingToggles = action(() => {
  for (const chip of [...toggles.keys()]) applyToggle(chip);
});
