import { useLayoutEffect, useState } from 'react';
import {
  convertInitDataToSectionsFilterFormController,
  FilterBlocksOfFilterFieldsStore,
  type FilterStoreOptions,
} from '@/eav/filters/store';
import { BlockForFormsStore } from '@/eav/forms';
import type { EAVInitApplicationData } from '@/eav/model';
import { reportFault } from '@/services/analytics';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { EavListSortModel } from '../sort/EavListSortModel';
import type { EavListOptions } from './types';

type Options = Pick<
  EavListOptions<never>,
  'formGeneratorConfig' | 'additionalParams' | 'currentFilter' | 'customBound' | 'parseFilterStore'
> & { initData?: EAVInitApplicationData };

/** Lets the page draw its chips before it searches for records. */
const READY_DELAY = 200;

const defaultStore = (options: FilterStoreOptions) => new FilterBlocksOfFilterFieldsStore(options);

function buildFilters(initData: EAVInitApplicationData, options: Options) {
  const { formGeneratorConfig: config, additionalParams, currentFilter, parseFilterStore } = options;
  const { filterSections, extraFields, bound } = convertInitDataToSectionsFilterFormController({
    initApplicationData: initData,
    config,
    currentFilter,
  });
  const initialBound = options.customBound ?? bound ?? mainUserInfoStore.locality?.boundedBy;
  const filterStore = (parseFilterStore ?? defaultStore)({
    blocks: filterSections.map((forms, index) => ({
      key: String(index),
      blocks: new BlockForFormsStore(forms),
    })),
    extraFields,
    chipsFields: config.chipFields ?? [],
    additionalParams,
    initialBound,
    initData,
  });
  const listSortModel = new EavListSortModel(filterStore, initData.settings?.current_filter);
  return { filterStore, initialBound, listSortModel };
}

type Filters = Partial<ReturnType<typeof buildFilters>> & { filterStore: FilterBlocksOfFilterFieldsStore };

/** A list's filter and sort as the user left them, as soon as the application's fields are loaded. */
export function useEavListFilters(options: Options) {
  const { initData, additionalParams } = options;
  const [filters, setFilters] = useState<Filters>(() => ({
    filterStore: (options.parseFilterStore ?? defaultStore)({
      blocks: [],
      extraFields: [],
      chipsFields: [],
      additionalParams,
    }),
  }));
  const [readyToSearchItems, setReady] = useState(false);

  // A layout effect: the bar's buttons must not move after they were drawn. Later changes of the page's other
  // options are ignored.
  useLayoutEffect(() => {
    if (!initData) return;
    try {
      setFilters(buildFilters(initData, options));
    } catch (error) {
      // Without its filter the list never becomes ready.
      return reportFault(`The list of ${initData.application.alias} has no filter`, error);
    }
    const timer = setTimeout(() => setReady(true), READY_DELAY);
    return () => clearTimeout(timer);
  }, [initData, additionalParams]);

  const setFilterStore = (filterStore: FilterBlocksOfFilterFieldsStore) =>
    setFilters((before) => ({ ...before, filterStore }));
  return { ...filters, readyToSearchItems, setFilterStore };
}
