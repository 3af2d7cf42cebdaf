import type { EavRecord } from '@/eav/model';
import { AnalyticsService, E_ACTION_EAV_EVENTS } from '@/services/analytics';
import { asFetchError, failureAsJson, getCreationUrl, NetworkService } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { ENetworkSuccessStatusCode, type Entity } from './update';

export interface CreationRequestOptions {
  alias: string;
  /** The last segment of the path; "create" unless given. */
  createType?: string;
  success_status?: number;
}

/** Sends new records of one application. */
export class EavCreationNetworkLayer extends NetworkService {
  readonly alias: string;
  readonly createType: string | undefined;
  readonly success_status: number;

  constructor({ alias, createType, success_status }: CreationRequestOptions) {
    super();
    this.alias = alias;
    this.createType = createType;
    this.success_status = success_status ?? ENetworkSuccessStatusCode.CREATION;
  }

  async createModel({ entity }: { entity: Entity }): Promise<{ data: EavRecord }> {
    const { alias, createType, success_status } = this;
    const reply = await this.fetch<{ data: EavRecord }>(
      { url: getCreationUrl({ application: alias, createType }), method: 'POST', body: entity },
      { success_status },
    ).catch((failure) => {
      this.handleError(failure);
      throw failure;
    });
    AnalyticsService.logEavActionEvent({ action: E_ACTION_EAV_EVENTS.create_end, route_alias: alias });
    return reply;
  }

  handleError(failure: unknown) {
    const { attribute_json, aborted } = asFetchError(failure);
    // The form marks the fields that the platform refused.
    if (attribute_json) return;
    void localNotifyService.showError(
      aborted ? 'Внутрення ошибка приложения при создании' : failureAsJson(failure),
    );
  }
}
