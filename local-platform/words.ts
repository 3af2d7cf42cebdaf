/** A text as searches compare it: whatever its case, and "ё" like "е". */
export const fold = (text: string) => text.toLowerCase().replaceAll('ё', 'е');

export const holds = (text: string, typed: string) => fold(text).includes(fold(typed));

export const digits = (value: unknown) => String(value).replace(/\D/g, '');
