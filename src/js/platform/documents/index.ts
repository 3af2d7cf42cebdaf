import { getDocumentAsync } from 'expo-document-picker';
import { mimeByName } from '@/platform/files';

/** Groups of files that a picker can be narrowed to. */
const groups = { images: 'image/*', allFiles: '*/*' } as const;
export type DocumentGroup = keyof typeof groups;

export interface PickedDocument {
  uri: string;
  name: string;
  size?: number;
  type?: string;
}

/** The code of the failure when the user presses again before the picker opens. */
const PICKER_IS_OPENING = 'ERR_PICKING_IN_PROGRESS';

export const documents = {
  /** Opens the system's picker; nothing when it is cancelled or open already. */
  async pick(allowed: readonly DocumentGroup[], multiple = true): Promise<PickedDocument[]> {
    const type = allowed.map((group) => groups[group]);
    const { assets } = await getDocumentAsync({ type, multiple, base64: false }).catch((failure) => {
      if (failure.code !== PICKER_IS_OPENING) throw failure;
      return { assets: null };
    });
    return (assets ?? []).map(({ uri, name, size, mimeType }) => ({
      uri,
      name,
      size,
      // A browser knows few types and has an empty text for the others.
      type: mimeType === '' ? mimeByName(name) : mimeType,
    }));
  },
};
