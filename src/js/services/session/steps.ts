type Step = () => unknown;

/** The stages of a sign-out at which capabilities clear their state. */
type Place = 'counters' | 'conferences' | 'services' | 'attachments' | 'typed';

const steps = new Map<Place, Step[]>();

/** Called beside a singleton that holds user data: a module that was never loaded has nothing to clear. */
export function onSignOut(place: Place, step: Step) {
  steps.set(place, [...(steps.get(place) ?? []), step]);
}

/** Deletes unsaved input. It survives the end of an expired session, until another user signs in. */
export function forgetTyped() {
  for (const step of steps.get('typed') ?? []) step();
}

export const stepsAt = (place: Place): readonly Step[] | undefined => steps.get(place);
