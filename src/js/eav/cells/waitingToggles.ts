import { action, observable } from 'mobx';

interface Toggle {
  /** What the chip shows already. */
  mark: boolean;
  apply: () => void;
}

/** By chip: what was tapped, but has not reached its field yet. */
const toggles = observable.map<object, Toggle>([], { deep: false });

export const waitingMark = (chip: object) => toggles.get(chip)?.mark;

export const waitForToggle = action((chip: object, toggle: Toggle) => void toggles.set(chip, toggle));

/** The field changes within the same turn, so that the chip never flickers. */
export const applyToggle = action((chip: object) => {
  toggles.get(chip)?.apply();
  toggles.delete(chip);
});

/** Lets all taps reach their fields now. For whoever reads or clears the fields of a page. */
export const applyWaitingToggles = action(() => {
  for (const chip of [...toggles.keys()]) applyToggle(chip);
});
