/** Applications whose records are created step by step. */
export const stepCreationAliases: ReadonlySet<string> = new Set([
  'bid',
  'task',
  'contact',
  'order-development',
  'object-realty',
  'order-lawyer',
  'order-marketing',
  'egrn',
  'user',
]);
