import type { FilterBlocksOfFilterFieldsStore, FilterStoreOptions, SavedFilter } from '@/eav/filters/store';
import type { FormGeneratorConfig } from '@/eav/forms';
import type { ApplicationInfo, ListScreenName } from '@/services/navigation';
import type { TBBox } from '@/utils/geo';
import type { PluralForms } from '@/utils/plural';
import type { ParseModel } from '../search/EavListSearch';

/** The settings of one list. A page sets them once: later changes may be ignored. */
export interface EavListOptions<M> {
  application: ApplicationInfo;
  /** Which fields the filter shows, in which groups, and which of them as chips. */
  formGeneratorConfig: FormGeneratorConfig;
  actionsConfig?: { creationAction?: { enabled: boolean; componentName: string } };
  cardDetailConfig: { componentName: string };
  /** Opens the list with this filter instead of the saved one; the saved sort stays. */
  currentFilter?: SavedFilter;
  /** Loaded records are shown only after this resolves. Later changes of the function are ignored. */
  beforeShowing?: () => Promise<unknown>;
  /** Sent with every search beside the filter. */
  additionalParams?: Record<string, unknown>;
  /** The first region of a map, in place of the saved one and that of the user's locality. */
  customBound?: TBBox;
  /** For a list whose filter store has a class of its own. */
  parseFilterStore?: (options: FilterStoreOptions) => FilterBlocksOfFilterFieldsStore;
  /** Creates the model of a cell; by default a plain record. */
  parsedModel?: ParseModel<M>;
  /** Whether the platform keeps the filter and the sort for the next time; by default true. */
  needToSaveFilter?: boolean;
  /** Whether the filter screen counts the records that it would find; by default true. */
  haveMeta?: boolean;
  /** The noun on the filter screen's button. */
  applyTitlePluralForms: PluralForms;
  /** Called with every filter that the filter screen applies. */
  onNewFilterStore?: (store: FilterBlocksOfFilterFieldsStore) => void;
  /** Called when the records are updated in the background. */
  onUpdate?: () => void;
  /** For lists that are part of another page. */
  ignoreLogEvent?: boolean;
}

/** The settings that other screens can open a list with. */
export type ListPageInputs = Pick<EavListOptions<never>, 'currentFilter' | 'customBound'>;

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs extends Record<ListScreenName, ListPageInputs> {}
}
