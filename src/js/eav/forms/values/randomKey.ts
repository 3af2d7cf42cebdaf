const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** A key to tell the rows of a screen apart. */
export const randomKey = (length: number, alphabet = letters) =>
  Array.from({ length }, () => alphabet[Math.floor(Math.random() * alphabet.length)]).join('');

export const ROW_KEY_LENGTH = 100;
