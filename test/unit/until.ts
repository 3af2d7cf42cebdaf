/** Waits until something holds of which nobody hands a promise. */
export async function until(isSo: () => unknown) {
  while (!isSo()) await new Promise((later) => setTimeout(later, 5));
}
