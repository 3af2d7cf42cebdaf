export const askBeforeUnload = () => () => {};

export const leaveUnasked = (go: () => void) => go();
