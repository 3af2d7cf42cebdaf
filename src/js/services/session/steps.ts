type Step = () => unknown;

/** The places in a sign-out at which capabilities forget what they hold. */
type Place = 'counters' | 'conferences' | 'services' | 'attachments';

const steps = new Map<Place, Step[]>();

/** Called beside a singleton that holds something of the user's: what was never loaded has nothing to forget. */
export function onSignOut(place: Place, step: Step) {
  steps.set(place, [...(steps.get(place) ?? []), step]);
}

export const stepsAt = (place: Place): readonly Step[] | undefined => steps.get(place);
