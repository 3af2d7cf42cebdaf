type Step = 'counters' | 'conferences' | 'attachments';

const steps: Partial<Record<Step, () => unknown>> = {};

/** What a session brings is loaded with it; a sign-out before that has nothing of it to clear. */
export const clearSession: Record<Step, () => unknown> = {
  counters: () => steps.counters?.(),
  conferences: () => steps.conferences?.(),
  attachments: () => steps.attachments?.(),
};

export const fillClearSession = (filling: typeof steps) => void Object.assign(steps, filling);
