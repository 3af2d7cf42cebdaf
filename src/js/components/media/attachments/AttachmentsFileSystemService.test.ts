/** @jest-environment node */
import type { Download, Files } from '@/platform/files';
import { AttachmentsFileSystemService } from './AttachmentsFileSystemService';

const contract = { id: '57', extension: 'pdf', link: 'https://agency.test/api/upload/57' };

/** A device whose downloads end when the test says so. */
function setUp() {
  const lying = new Set<string>();
  const running: { download: Download; end: () => void; fail: (failure: Error) => void }[] = [];
  const device: Files = {
    documentsFolder: 'documents',
    makeFolder: async () => {},
    removeFolder: async (folder) => {
      for (const path of lying) if (path.startsWith(`${folder}/`)) lying.delete(path);
    },
    has: async (path) => lying.has(path),
    remove: async (path) => void lying.delete(path),
    download: (download) =>
      new Promise((resolve, fail) => {
        const end = () => {
          lying.add(download.path);
          resolve();
        };
        running.push({ download, end, fail });
      }),
    open: async () => {},
    addTo: async () => {},
  };
  const service = new AttachmentsFileSystemService(device, async () => ({ Authorization: 'Bearer fresh' }));
  service.clearStore();
  const next = async () => {
    while (!running.length) await new Promise((resolve) => setTimeout(resolve));
    return running.shift()!;
  };
  return { service, device, lying, next };
}

test('a document is fetched once with a fresh token, and again when its copy is gone', async () => {
  const { service, lying, next } = setUp();
  const first = service.downloadFile(contract);
  const { download, end } = await next();
  expect(download).toMatchObject({
    url: contract.link,
    path: 'documents/attachments/57.pdf',
    headers: { Authorization: 'Bearer fresh' },
  });
  expect(service.getFileById('57')).toBeUndefined();
  end();
  await expect(first).resolves.toMatchObject({ path: download.path, loading: false, error: false });
  await expect(service.downloadFile(contract)).resolves.toMatchObject({ path: download.path });

  lying.clear();
  const again = service.downloadFile(contract);
  (await next()).end();
  await again;
  expect([...lying]).toEqual([download.path]);
});

test('a copy is found where the app has its folder now', async () => {
  const { service, device, next } = setUp();
  const first = service.downloadFile(contract);
  (await next()).end();
  await first;
  const moved = { ...device, documentsFolder: 'Application/B/Documents' };
  expect(new AttachmentsFileSystemService(moved).getFileById('57')).toMatchObject({
    path: 'Application/B/Documents/attachments/57.pdf',
  });
});

test('a failed download is not remembered', async () => {
  const { service, next } = setUp();
  const refused = expect(service.downloadFile(contract)).rejects.toThrow('403');
  (await next()).fail(new Error('403'));
  await refused;
  expect(service.getFileById('57')).toBeUndefined();
});

test('no part of a name leads out of the folder', async () => {
  const { service, next } = setUp();
  void service.downloadFile({ ...contract, id: '../../57', extension: 'pdf/../../%2Fx' });
  const { path } = (await next()).download;
  expect(path.replace('documents/attachments/', '')).not.toMatch(/[/\\%]/);
});

test('sign-out leaves no copy, not even of what is still on its way', async () => {
  const { service, lying, next } = setUp();
  const done = service.downloadFile(contract);
  (await next()).end();
  await done;
  const late = expect(service.downloadFile({ ...contract, id: '58' })).rejects.toThrow();
  const { download, end } = await next();
  await service.clearStoreWithDBAndFiles();
  expect(download.signal!.aborted).toBe(true);
  end();
  await late;
  expect([...lying, ...service.database.entries()]).toEqual([]);
});
