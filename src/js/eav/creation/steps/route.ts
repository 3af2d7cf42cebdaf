import type {
  BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  EavBlocksConfig,
  StepBlockForFormsStore,
  StepBlockView,
} from '@/eav/forms';
import type { InitData } from '@/eav/model';
import type { CreationRequestOptions } from '@/eav/requests';

export type StepCreationConfig = EavBlocksConfig<StepBlockForFormsStore, StepBlockView>;

/** How an application's records are created step by step. */
export interface CreationRouteEntry extends Omit<CreationRequestOptions, 'alias'> {
  config: StepCreationConfig;
  /** Creates the form of one screen; by default a plain one. */
  customStore?: (props: BlocksOfFieldsProps) => BlocksOfFieldsStore;
  componentWrapper: 'fullScreen' | 'modal';
  parseInitData?: (data: InitData) => InitData;
}

declare module '@/eav/applications' {
  interface ApplicationConfig {
    stepCreation?: CreationRouteEntry;
  }
}
