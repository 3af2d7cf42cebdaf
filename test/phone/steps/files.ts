import { Platform } from 'react-native';
import { deviceInfo } from '@/platform/device';
import { gallery } from '@/platform/gallery';
import { NavigationService } from '@/services/navigation';
import { PICTURES } from '../../../local-platform/samples/pictures';
import { device, type PickedDocument } from '../device';
import {
  back,
  isSeen,
  openCard,
  openFromMenu,
  openTab,
  pause,
  platform,
  press,
  see,
  until,
  views,
} from '../phone';

const FIRST_RECEIVED = PICTURES + 1;

const photo = Buffer.from([0xff, 0xd8, 0xff, 0xe0]);
const plan: PickedDocument = { name: 'План «А», 2 этаж.pdf', mimeType: 'application/pdf', bytes: photo };

/** All files that the platform has received, with their stored names and types. */
async function received() {
  const headers = { authorization: `Bearer ${platform.signIn().access_token}` };
  const files: { name: string; type: string | null }[] = [];
  for (;;) {
    const reply = await platform.request(`/api/upload/${FIRST_RECEIVED + files.length}`, { headers });
    if (!reply.ok) return files;
    const [, name = ''] = reply.headers.get('content-disposition')?.split("''") ?? [];
    files.push({ name: decodeURIComponent(name), type: reply.headers.get('content-type') });
  }
}

const uploads = () => platform.control.requests('/api/upload', 'POST');

/** Resolves when the platform has answered another upload. */
function nextUpload() {
  const before = uploads().length;
  return until('the file to arrive', () => uploads()[before]?.status);
}

/** Sets the height of a list, since nothing is measured here: without it the list loads no further pages. */
async function measureList() {
  const { props } = await until('the list', () => views().find((view) => view.props.onContentSizeChange));
  props.onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 600 } } });
  props.onContentSizeChange(390, 200);
}

/** Picks the first photos of the phone in the open sheet. */
async function pickPhotos(count = 1) {
  await see('Сделать фото');
  await measureList();
  for (let photo = 1; photo <= count; photo++) await press(`Фото ${photo}`, 'checkbox');
  await press(`Прикрепить файлы (${count})`);
}

/** Puts photos of these names into the phone's library. */
function keepPhotos(names: string[]) {
  device.photos = names;
  for (const name of names) device.files.set(device.fileOfPhoto(name), photo);
}

/** Picks a file, and presses again while the system's picker is opening. */
async function pickDocument(document: PickedDocument) {
  await press('Файлы');
  await press('Файлы');
  const choose = await until("the system's picker", () => device.pick);
  expect(isSeen(/^Не удалось выбрать файл/)).toBe(false);
  choose([document]);
}

test("a chat's file arrives", async () => {
  await openTab('Конференции');
  await press('Сделка на Мясницкой');
  await press('Прикрепить');
  const arrived = nextUpload();
  await pickDocument(plan);
  expect(await arrived).toBe(200);
  await see(`Убрать ${plan.name}`);
  expect(await received()).toContainEqual({ name: plan.name, type: plan.mimeType });
});

test('while many photos upload, the rest of the app gets its answers, and the screen stays on', async () => {
  keepPhotos(Array.from({ length: 8 }, (_, index) => `Комната ${index + 1}.jpg`));
  const before = uploads().length;
  const release = platform.control.hold('POST /api/upload', device.photos.length);
  await openTab('Конференции');
  await press('Сделка на Мясницкой');
  await press('Прикрепить');
  await pickPhotos(8);
  await until('the first photos to leave', () => uploads().length > before);
  await back();
  await openFromMenu('Заявки');
  await see('Позвонить');
  expect(device.awake.size).toBeGreaterThan(0);
  release();
  await until('all photos to arrive', () => uploads().length === before + device.photos.length);
  await until('the screen to be let go', () => device.awake.size === 0);
});

async function next(title: string) {
  await press('Далее');
  await see(title);
}

test('a file of a new record arrives', async () => {
  const passProps = { applicationInfo: { alias: 'order-marketing', title: 'Заказ маркетологам' } };
  await NavigationService.showModal({ name: 'EavStepCreationPage', passProps });
  await next('Вид услуги');
  await press('Фотосъёмка');
  await next('Вид планировки');
  await next('Файлы');
  await press('Загрузить');
  await pickDocument({ ...plan, name: 'Фасад.docx', mimeType: 'application/msword' });
  await see('Фасад.docx');
  await next('Примечание');
  await next('Желаемая дата');
  const arrived = nextUpload();
  await press('full_screen_step_creation_create');
  expect(await arrived).toBe(200);
  expect(await received()).toContainEqual({ name: 'Фасад.docx', type: 'application/msword' });
});

describe.each([
  { system: 'android', deal: 11 },
  { system: 'ios', deal: 13 },
] as const)('on $system', ({ system, deal }) => {
  let replaced: { restore(): void }[];
  beforeEach(() => {
    replaced = [
      jest.replaceProperty(Platform, 'OS', system as typeof Platform.OS),
      jest.replaceProperty(deviceInfo, 'system', system),
    ];
  });
  afterEach(() => {
    for (const property of replaced) property.restore();
  });

  const openNewsForm = async () => {
    await openFromMenu('Новости');
    await press('Создать');
    await press('Добавить изображение');
  };

  test.each([
    { photo: `Кухня (${system}).HEIC`, name: `Кухня (${system}).jpeg`, type: 'image/jpeg' },
    { photo: `Снимок экрана (${system}).png`, name: `Снимок экрана (${system}).png`, type: 'image/png' },
  ])('$photo of a form arrives in a kind that everybody can see', async ({ photo, ...sent }) => {
    keepPhotos([photo]);
    await openNewsForm();
    const arrived = nextUpload();
    await pickPhotos();
    expect(await arrived).toBe(200);
    expect(await received()).toContainEqual(sent);
    expect(device.held.size).toBe(0);
  });

  test('a photo that cannot be read is told of', async () => {
    device.photos = ['Из облака.jpg'];
    await openNewsForm();
    await pickPhotos();
    await see('Не удалось загрузить фотографию');
  });

  test('a document that has gone meanwhile is told of', async () => {
    await openTab('Конференции');
    await press('Сделка на Мясницкой');
    await press('Прикрепить');
    await pickDocument({ ...plan, name: `Смета (${system}).pdf` });
    device.files.clear();
    await see(`Смета (${system}).pdf: не загружен`);
  });

  test('a document is fetched and shown, also after a second press', async () => {
    device.files.clear();
    openCard('deal', deal);
    await press(/^Файлы/);
    await press(/\.pdf, /);
    const copy = await until('its copy', () => [...device.files.keys()][0]);
    await press(/\.pdf, /);
    if (system === 'ios') {
      const page = await until('the document', () => views().find(({ type }) => type === 'WebView'));
      expect(page.props.source).toEqual({ uri: copy });
      await back();
    } else {
      const viewer = await until('the viewer', () => device.viewer);
      await press(/\.pdf, /);
      await pause(100);
      viewer.close();
    }
    expect(isSeen('Не удалось открыть файл')).toBe(false);
  });
});

test('a photo for which Android had ended the app is offered first', async () => {
  const uri = 'file:///cache/ImagePicker/1.jpg';
  device.files.set(uri, photo);
  device.photoOfEndedApp = uri;
  await openTab('Конференции');
  await press('Сделка на Мясницкой');
  await press('Прикрепить');
  await pickPhotos();
  await see('Убрать 1.jpg');
  // The next user must not get it, even if it was never shown.
  const offered = async () => (await gallery.getPhotos!({ first: 1 })).photos.map(({ image }) => image.uri);
  expect(await offered()).not.toContain(uri);
  device.photoOfEndedApp = uri;
  await gallery.forgetRescued!();
  expect(await offered()).not.toContain(uri);
});
