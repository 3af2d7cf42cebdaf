import type { EAVInitApplicationData, EavModel, EavRecord } from '@/eav/model';

export interface RecordInputs {
  model: EavRecord;
  initData?: EAVInitApplicationData | null;
}

export interface CardInputs extends RecordInputs {
  /** For records that link to their own pages on the web. */
  current_environment: { readonly baseWebUrl: string };
}

export interface WidgetInputs extends RecordInputs {
  /** For whom a bid's row is written: its agent or its client. */
  mode?: 'agent' | 'client';
}

/**
 * The settings of one application. Folders that need further ones add them:
 *
 *   declare module '@/eav/applications' { interface ApplicationConfig { cardHeader?: … } }
 */
export interface ApplicationConfig {
  /** The model of a cell on the list screen. */
  listCellModel?: (inputs: RecordInputs) => EavModel;
  /** The model of a plain row in a list. */
  listModel?: (inputs: RecordInputs) => EavModel;
  /** The model of a row in a desktop widget. */
  widgetModel?: (inputs: WidgetInputs) => EavModel;
}

/** The fallback for applications without a configuration of their own. */
export const ANY_OTHER = '*';

const applications = new Map<string, ApplicationConfig>();

/** Called by files such as `configs/bid/list.ts`, each with a part of the application's settings. */
export function application(alias: string, config: ApplicationConfig) {
  applications.set(alias, { ...applications.get(alias), ...config });
}

export const ofApplication = <K extends keyof ApplicationConfig>(
  alias: string | undefined,
  kind: K,
): ApplicationConfig[K] =>
  (alias === undefined ? undefined : applications.get(alias)?.[kind]) ?? applications.get(ANY_OTHER)?.[kind];
