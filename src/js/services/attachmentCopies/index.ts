import { type Files, files } from '@/platform/files';
import { MmkvStorageService } from '@/platform/keyValue';

export const APPLICATION_SPECIFIC_FOLDERS = { attachments: 'attachments' } as const;

export const copiesFolder = (device: Files) =>
  `${device.documentsFolder}/${APPLICATION_SPECIFIC_FOLDERS.attachments}`;

export const copiesDatabase = <T>() => new MmkvStorageService<T>({ storageName: 'ATTACHMENTS_SERVICE_NAME' });

/** Downloaded documents outlive a run of the app, so a sign-out must reach them before any screen has loaded. */
export async function removeCopies(device = files) {
  const database = copiesDatabase();
  database.clearAll();
  await device.removeFolder(copiesFolder(device));
  database.clearAll();
}
