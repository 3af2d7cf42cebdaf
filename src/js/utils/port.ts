/**
 * What a room on the left asks of one on its right: the left declares the interface, start-up fills it once.
 *
 *   export const chats = port<Chats>('chats');   // on the left
 *   chats().writeTo(person);                      // its caller
 *   chats.fill({ writeTo });                      // in app/
 */
export interface Port<T extends object> {
  (): T;
  fill(filling: T): void;
}

export function port<T extends object>(name: string): Port<T> {
  let filled: T | undefined;
  const read = () => {
    if (!filled) throw new Error(`Nothing fills the port "${name}"`);
    return filled;
  };
  return Object.assign(read, {
    fill(filling: T) {
      filled = filling;
    },
  });
}
