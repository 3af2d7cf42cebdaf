/** Waits for what nobody hands a promise of. */
export async function until(isSo: () => unknown) {
  while (!isSo()) await new Promise((later) => setTimeout(later, 5));
}
