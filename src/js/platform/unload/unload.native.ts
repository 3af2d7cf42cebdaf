export const askBeforeUnload = () => () => {};

export const wouldOthersLose = async () => false;

export const leaveUnasked = (go: () => void) => go();
