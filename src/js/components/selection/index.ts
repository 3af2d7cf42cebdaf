export type { ItemsSection } from './KeyedSelection';
export { SectionsStore } from './SectionsStore';
export { StackItemStore } from './StackItemStore';
export { type StackSectionsItemsOptions, StackSectionsItemsStore } from './StackSectionsItemsStore';
