interface Navigator {
  goBack(): void;
}

let held: Navigator | undefined;

/** An optional navigator that the catalogue's back button tells first. */
export const navigatorHolder = {
  set(navigator: Navigator | undefined) {
    held = navigator;
  },
  get: () => held,
};
