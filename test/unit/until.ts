/** Waits until a condition holds, where there is no promise to await. */
export async function until(isSo: () => unknown) {
  while (!isSo()) await new Promise((later) => setTimeout(later, 5));
}
