import type { EavRecord } from '@/eav/model';
import { AnalyticsService, E_ACTION_EAV_EVENTS } from '@/services/analytics';
import { asFetchError, failureAsJson, getItemDataUrl, NetworkService } from '@/services/network';
import { localNotifyService } from '@/services/toasts';

/** What is written to a record: values by the external ids of their fields. */
export type Entity = Record<string, unknown>;

export const ENetworkSuccessStatusCode = { CREATION: 201, UPDATE: 200, READ: 200 } as const;

interface EditOptions {
  alias: string;
  cardId: string;
  /** Sent with every update; a function is asked each time. */
  staticEntity?: Entity | (() => Entity);
  successStatusCode?: number;
}

interface Update {
  /** The platform answers with the updated record. */
  returnModel?: boolean;
  entity: Entity;
  /** Tells the user that the record was saved. */
  withAlert?: boolean;
}

const updateBody = (entity: Entity, staticEntity: Entity = {}, returnModel = true) => ({
  _return_model: returnModel,
  ...staticEntity,
  ...entity,
});

/** Writes to one record. */
export class EavModelEditNetworkLayer extends NetworkService {
  readonly alias: string;
  readonly cardId: string;
  readonly staticEntity: EditOptions['staticEntity'];
  readonly successStatusCode: number;

  constructor(options: EditOptions) {
    super();
    this.alias = options.alias;
    this.cardId = options.cardId;
    this.staticEntity = options.staticEntity;
    this.successStatusCode = options.successStatusCode ?? ENetworkSuccessStatusCode.UPDATE;
  }

  async updateCard({ returnModel, entity, withAlert = false }: Update): Promise<{ data: EavRecord }> {
    const fixed = typeof this.staticEntity === 'function' ? this.staticEntity() : this.staticEntity;
    const reply = await this.fetch<{ data: EavRecord }>(
      {
        url: getItemDataUrl({ application: this.alias, id: this.cardId }),
        method: 'POST',
        body: updateBody(entity, fixed, returnModel),
      },
      { success_status: this.successStatusCode },
    ).catch((failure) => {
      void this.report(failure);
      throw failure;
    });
    AnalyticsService.logEavActionEvent({ action: E_ACTION_EAV_EVENTS.edit_made, route_alias: this.alias });
    if (withAlert) void localNotifyService.showSuccess('Модель обновлена');
    return reply;
  }

  private report(failure: unknown) {
    const { aborted, attribute_json } = asFetchError(failure);
    // The form marks the fields that the platform refused.
    if (attribute_json) return;
    if (aborted) return localNotifyService.showWarning('Отмена предедущего обновления');
    return localNotifyService.showError(failureAsJson(failure));
  }
}
