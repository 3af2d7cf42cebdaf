import { settings } from '@/platform/device';
import { readJson, send } from '@/platform/http';
import type { GeoPoint } from '@/utils/geo';
import { WordedError } from '@/utils/WordedError';

/** An address that a typed text may mean. */
export interface AddressSuggestion {
  displayText: string;
  point?: GeoPoint<number>;
  /** The kind of place. */
  type?: string;
}

/** Requested without the user's token: the service may be a third party's. */
export class AddressSuggestions {
  async suggest(text: string): Promise<AddressSuggestion[]> {
    const address = new URL(
      settings.suggestionsUrl ?? '/suggestions',
      settings.baseUrl ?? 'http://localhost',
    );
    address.searchParams.set('text', text);
    const reply = await send(address.toString());
    if (!reply.ok) throw new WordedError(`Подсказки адресов недоступны: ${reply.status}`);
    const found = await readJson<AddressSuggestion[]>(reply);
    return found.filter(({ displayText }) => Boolean(displayText));
  }
}
