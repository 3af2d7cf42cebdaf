import { action, makeObservable, observable } from 'mobx';
import { objectRealtyAlias } from '@/configs/object-realty';
import { EavModelEditNetworkLayer, type Entity } from '@/eav/requests';
import { asFetchError, type FetchErrorRecord } from '@/services/network';
import { logModeration } from './logModeration';
import type { ModerationInputs } from './openers';

export const NOT_SENT = 'Не удалось отправить';

/** Sends an object to moderation by an update that activates it. Reports all failures except refusals. */
export class ModerationRequest {
  /** Set at the press, since the network object's own flag is set too late to block a second press. */
  sending = false;
  private readonly network: EavModelEditNetworkLayer;

  constructor(private readonly inputs: ModerationInputs) {
    this.network = new EavModelEditNetworkLayer({
      alias: objectRealtyAlias,
      cardId: String(inputs.model.id),
    });
    makeObservable<this, 'setSending'>(this, { sending: observable, setSending: action });
  }

  /** Sends the object with new values for these fields. Rejects if the platform does not accept it. */
  async sendWith(fields: Entity): Promise<void> {
    const { store, onNewModel } = this.inputs;
    const { template_id = '' } = store.getSpecificEntities();
    const { data } = await this.network.updateCard({ entity: { ...fields, activation: 1, template_id } });
    logModeration('send_suc');
    if (data) onNewModel?.(data);
  }

  /** Sends the object without changes. */
  async send(on: { sent(): unknown; refused(error: FetchErrorRecord): unknown }): Promise<void> {
    if (this.sending) return;
    this.setSending(true);
    logModeration('send');
    try {
      await this.sendWith({});
      await on.sent();
    } catch (failure) {
      const error = asFetchError(failure);
      if (!error.attribute_json) return;
      logModeration('send_er');
      await on.refused(error);
    } finally {
      this.setSending(false);
    }
  }

  private setSending(sending: boolean) {
    this.sending = sending;
  }
}
