import { EavModel, type EavRecord } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';
import { CurrentEnvironment } from '@/services/environment';
import type { UserRecord } from '@/stores/user';
import type { LaravelDateRecord } from '@/utils/dates';

/** Codes of the options of the field "source": whose records a selection holds. */
export enum ESelectionSmaSourceCodes {
  ObjectRealty = '673fb2bc-aaa4-6e0a-ef4c-a6821f9ab2de',
  ExternalObjects = '029cc569-22af-d10d-99ab-92cdca5fc989',
}

export const SELECTION_SMA_CODES_MAP: ReadonlyMap<string, ESelectionSmaSourceCodes> = new Map([
  ['object-realty', ESelectionSmaSourceCodes.ObjectRealty],
  ['external-object', ESelectionSmaSourceCodes.ExternalObjects],
]);

export const getAppNameFromSmaSource = (code: string | undefined): string =>
  [...SELECTION_SMA_CODES_MAP].find(([, known]) => known === code)?.[0] ?? 'external-object';

/** A visit to the selection's page by a colleague or a guest. Of a guest only an id is known. */
export interface SmaView {
  user?: { type?: string; data?: UserRecord | null } | null;
  updated_at?: LaravelDateRecord | null;
  device?: string | null;
}

export interface SmaRecord extends EavRecord {
  /** The visits to the selection's page. */
  views?: SmaView[];
}

/** A selection of objects for a client. */
export class SmaModel extends EavModelForCardDetail {
  readonly views: SmaView[] | undefined;
  readonly selectedItemIds: number[];
  readonly selectedSmaAlias: string;

  constructor(record: SmaRecord) {
    super(record);
    this.views = record.views;
    const selected = this.getField('selected_models')?.getMainValue<'json'>()?.value;
    this.selectedItemIds = (selected as number[] | undefined) ?? [];
    this.selectedSmaAlias = getAppNameFromSmaSource(
      this.getField('source')?.getMainValue<'category'>()?.code,
    );
    // The page for the client. It exists only for a selection with a token.
    const token = this.getField('url_token')?.getMainValue()?.value;
    this.url = token ? `${CurrentEnvironment.baseWebUrl}/selection/${token}` : undefined;
  }

  /** Colleagues get the selection's card, not the client's page. */
  override onExport() {
    return this.share(EavModel.makeUrlWithAliasAndId({ id: this.id, alias: this.application.alias }));
  }
}
