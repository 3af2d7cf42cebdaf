import type { FilterBlocksOfFilterFieldsStore, FilterStoreOptions, SavedFilter } from '@/eav/filters/store';
import type { FormGeneratorConfig } from '@/eav/forms';
import type { ApplicationInfo, ListScreenName } from '@/services/navigation';
import type { TBBox } from '@/utils/geo';
import type { PluralForms } from '@/utils/plural';
import type { ParseModel } from '../search/EavListSearch';

/** What makes one list. A page gives it once. */
export interface EavListOptions<M> {
  application: ApplicationInfo;
  /** Which fields the filter shows, in which groups, and which of them as chips. */
  formGeneratorConfig: FormGeneratorConfig;
  actionsConfig?: { creationAction?: { enabled: boolean; componentName: string } };
  cardDetailConfig: { componentName: string };
  /** Opens the list with this filter instead of the saved one; the saved sort stays. */
  currentFilter?: SavedFilter;
  /** Records that have come are shown only after this. The first one given counts. */
  beforeShowing?: () => Promise<unknown>;
  /** Sent with every search beside the filter. */
  additionalParams?: Record<string, unknown>;
  /** Where a map begins, whatever else is known. */
  customBound?: TBBox;
  /** For a list whose filter store has a class of its own. */
  parseFilterStore?: (options: FilterStoreOptions) => FilterBlocksOfFilterFieldsStore;
  /** Makes the model of a cell; a plain record unless given. */
  parsedModel?: ParseModel<M>;
  /** Whether the platform keeps the filter and the sort for the next time; it does unless told. */
  needToSaveFilter?: boolean;
  /** Whether the filter screen counts what it would find; it does unless told. */
  haveMeta?: boolean;
  /** The noun on the filter screen's button. */
  applyTitlePluralForms: PluralForms;
  /** Called with every filter that the filter screen applies. */
  onNewFilterStore?: (store: FilterBlocksOfFilterFieldsStore) => void;
  /** Called whenever the records are asked for again unseen. */
  onUpdate?: () => void;
  /** For lists that are part of another page. */
  ignoreLogEvent?: boolean;
}

/** What a list is opened with from elsewhere. */
export type ListPageInputs = Pick<EavListOptions<never>, 'currentFilter' | 'customBound'>;

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs extends Record<ListScreenName, ListPageInputs> {}
}
