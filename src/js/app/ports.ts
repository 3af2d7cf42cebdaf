/** Gives the rooms on the left what they ask of those on the right. */
export function fillPorts() {}
