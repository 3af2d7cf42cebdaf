/** @jest-environment node */
import { camera } from '@/platform/camera';
import { ACCESS_DENIED, type LibraryPhoto, type PhotoPage } from '@/platform/gallery';
import { PermissionsService } from '@/services/device';
import { DialogService } from '@/services/dialogs';
import { CameraRoll } from './CameraRoll';
import { convertCameraRollLibraryPhotoToTFile } from './convertCameraRollLibraryPhotoToTFile';
import { MediaService } from './MediaService';

jest.mock('@/platform/camera', () => ({ camera: { take: jest.fn() } }));

const photo = { uri: 'file:///1.jpg', type: 'image/jpeg', fileName: '1.jpg' };
const file = {
  path: photo.uri,
  type: 'image/jpeg',
  originalName: '1.jpg',
  extension: 'jpeg',
  size: undefined,
};

test.each([
  { case: 'photos', answer: [photo], told: { onNewAssets: [file] } },
  {
    case: 'one photo without a path',
    answer: [photo, { type: 'image/jpeg' }],
    told: { onFallback: { errorMessage: 'Неизвестная ошибка', errorCode: 'others' } },
  },
  { case: 'no photo', answer: [], told: { onCancel: undefined } },
  { case: 'called off', answer: null, told: { onCancel: undefined } },
  {
    case: 'broken',
    answer: Object.assign(new Error('Нет камеры'), { code: 'ERR' }),
    told: { onFallback: { errorMessage: 'Нет камеры', errorCode: 'ERR' } },
  },
])('the camera, $case', async ({ answer, told }) => {
  const take = jest.mocked(camera.take);
  if (answer instanceof Error) take.mockRejectedValueOnce(answer);
  else take.mockResolvedValueOnce(answer);
  const calls: Record<string, unknown> = {};
  const note = (name: string) => (value?: unknown) => {
    calls[name] = value;
  };
  await MediaService.toTakePhoto({
    onNewAssets: note('onNewAssets'),
    onCancel: note('onCancel'),
    onFallback: note('onFallback'),
  });
  expect(calls).toEqual(told);
});

test.each([
  {
    system: 'android' as const,
    type: 'image/jpeg',
    expected: { type: 'image/jpeg', extension: 'jpeg', originalName: 'IMG_1.JPG' },
  },
  {
    system: 'ios' as const,
    type: 'image',
    expected: { type: 'image/heic', extension: 'heic', originalName: 'file:///DCIM/IMG_1.JPG' },
  },
])('a photo of the library on $system', ({ system, type, expected }) => {
  const image = { uri: 'file:///DCIM/IMG_1.JPG', extension: 'heic' };
  expect(convertCameraRollLibraryPhotoToTFile({ file: { type, image }, system })).toMatchObject(expected);
});

describe('the library', () => {
  const dialog = jest.spyOn(DialogService, 'showDialog').mockImplementation(() => {});
  beforeEach(() => dialog.mockClear());

  const photos = (count: number) =>
    Array.from(
      { length: count },
      (_, index): LibraryPhoto => ({ type: 'image', image: { uri: String(index) } }),
    );
  const rollOf = (answers: (PhotoPage | object)[]) => {
    const asked: unknown[] = [];
    const roll = new CameraRoll({ cameraRollProps: { first: 20 }, firstLoadCount: 5 }, async (query) => {
      const answer = answers[asked.length]!;
      asked.push(query);
      if ('photos' in answer) return answer;
      throw answer;
    });
    return { roll, asked };
  };

  test('is read page by page, one at a time, and a failed page is asked for again', async () => {
    const first = { photos: photos(5), hasNextPage: true, endCursor: 'a' };
    const { roll, asked } = rollOf([first, {}, { photos: photos(2), hasNextPage: false, endCursor: 'b' }]);
    await Promise.all([roll.nextPage(), roll.nextPage()]);
    await roll.nextPage();
    expect([roll.photos.length, roll.lastPageError, roll.loading]).toEqual([5, true, false]);
    await roll.nextPage();
    await roll.nextPage();
    expect(asked).toEqual([{ first: 5 }, { first: 20, after: 'a' }, { first: 20, after: 'a' }]);
    expect([roll.photos.length, roll.lastPageError]).toEqual([7, false]);
    expect(dialog).not.toHaveBeenCalled();
  });

  test('offers the settings once when it is empty, and each time when access is denied', async () => {
    const empty = { photos: [], hasNextPage: true };
    const { roll } = rollOf([empty, empty, { code: ACCESS_DENIED }, { code: ACCESS_DENIED }]);
    for (const calls of [1, 1, 2, 3]) {
      await roll.nextPage();
      expect(dialog).toHaveBeenCalledTimes(calls);
    }
  });

  test('is left alone without permission', async () => {
    jest.spyOn(PermissionsService, 'hasCameraRollPermission').mockResolvedValueOnce(false);
    const { roll, asked } = rollOf([]);
    await roll.nextPage();
    expect([asked, roll.loading]).toEqual([[], false]);
  });
});
