/** An option of the template, or a special value that a page offers beside the options. */
export interface ChoiceItem {
  id: number | string | boolean | { special: string };
  text?: string;
  title?: string;
  code?: string;
  color?: string;
  isSpecial?: boolean;
}

export const choiceKey = ({ id }: ChoiceItem): string => (typeof id === 'object' ? id.special : String(id));

export const isSameSet = (first: ReadonlySet<string>, second: ReadonlySet<string>) =>
  first.size === second.size && [...first].every((key) => second.has(key));
