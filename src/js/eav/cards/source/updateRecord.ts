import type { FieldEntity } from '@/eav/forms';
import type { EavRecord } from '@/eav/model';
import {
  asFetchError,
  EHttpStatus,
  failureText,
  getChangeItemDataUrl,
  type NetworkService,
  tellFailure,
} from '@/services/network';
import { localNotifyService } from '@/services/toasts';

export const REFUSED = 'Не удалось обновить модель';

interface Update {
  network: NetworkService;
  alias: string;
  id: number;
  body: Record<string, unknown>;
  /** The path of one field's own request, where the change has one. */
  specificField?: string;
}

/** Updates a record and shows a toast. Returns the updated record, if the platform's answer holds one. */
export async function updateRecord(update: Update): Promise<EavRecord | undefined> {
  const { network, alias, id, body, specificField } = update;
  const { data } = await network.fetch<{ data?: EavRecord | null }>(
    { url: getChangeItemDataUrl({ application: alias, id, specificField }), method: 'POST', body },
    { success_status: EHttpStatus.success },
  );
  void localNotifyService.showSuccess('Модель обновлена');
  return data ?? undefined;
}

/** Reports a failed update, refused values included. */
export const tellUpdateFailure = (failure: unknown) => tellFailure(failure, REFUSED);

/** Reports a card that failed to load, and returns the text to show in its place. */
export function tellLoadFailure(failure: unknown): string {
  tellUpdateFailure(failure);
  return failureText(asFetchError(failure), 'Не удалось получить данные');
}

interface FieldUpdate extends Omit<Update, 'body'> {
  entity: FieldEntity;
  onNewRecord: (record: EavRecord) => void;
}

/** Saves one field at once, such as the marker; tells whether the platform has taken it. */
export async function updateSpecificField({ entity, onNewRecord, ...update }: FieldUpdate): Promise<boolean> {
  try {
    const record = await updateRecord({ ...update, body: { [entity.type]: entity.value } });
    if (record) onNewRecord(record);
    return true;
  } catch (failure) {
    tellUpdateFailure(failure);
    return false;
  }
}
