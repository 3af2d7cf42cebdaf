interface Navigator {
  goBack(): void;
}

let held: Navigator | undefined;

/** An optional navigator, which the catalogue's back button calls first. */
export const navigatorHolder = {
  set(navigator: Navigator | undefined) {
    held = navigator;
  },
  get: () => held,
};
