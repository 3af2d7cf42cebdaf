export const replaceAllNonNumericChars = (text: string) => text.replace(/[^0-9]/g, '');

/** A stored national number as it is read: 9991234567 becomes "(999) 123-4567". None beyond ten digits. */
export function formatPhoneNumber(value: unknown): string | null {
  const digits = replaceAllNonNumericChars(String(value));
  if (!digits || digits.length > 10) return null;
  return `(${digits.slice(0, 3)}) ${digits.slice(3, 6)}-${digits.slice(6)}`;
}

/** A stored phone as it is read, behind its dial code: "+7 (999) 123-4567". */
export const phoneText = ({ code, value }: { code?: { id?: string } | null; value?: unknown }) =>
  `${code?.id ?? ''} ${formatPhoneNumber(value) ?? replaceAllNonNumericChars(String(value))}`.trim();
