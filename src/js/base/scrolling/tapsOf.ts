/** Without this the first touch on a strip of chips or photos would only close the keyboard. */
export const tapsOf = ({ horizontal }: { horizontal?: boolean | null }) =>
  horizontal ? 'handled' : undefined;
