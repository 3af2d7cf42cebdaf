/** Whether the system's fonts have the flags of countries. Windows has none, and some systems no emoji at all. */
export const drawsFlags: () => boolean;
