/** Within a page a strip of chips or photos would answer a first touch by hiding the keyboard alone. */
export const tapsOf = ({ horizontal }: { horizontal?: boolean | null }) =>
  horizontal ? 'handled' : undefined;
