import { Platform } from 'react-native';
import { sendFile } from '@/components/media/upload/sendFile';
import { stepsAt } from '@/services/session';
import { device } from './device';

const never = () => new Promise<never>(() => {});
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

const NAME = 'Снимок экрана.png';
const library = device.fileOfPhoto(NAME);
const copies = () => [...device.files.keys()].filter((uri) => uri !== library);

const signOut = () => {
  for (const end of stepsAt('services')!) end();
};

test.each([
  { case: 'has arrived', send: async () => ({ data: [7] }) },
  { case: 'has failed', send: () => Promise.reject(new Error('No connection')) },
  { case: 'is left behind by a sign-out', send: never, end: signOut },
])("an iPhone's photo is copied for its upload alone, which $case", async ({ send, end }) => {
  jest.replaceProperty(Platform, 'OS', 'ios' as typeof Platform.OS);
  device.files.set(library, Buffer.from('photo'));
  const sent: string[][] = [];
  const upload = { file: { path: `ph://${NAME}`, name: NAME, type: 'image' }, fields: [] };
  // The same photo may be picked twice.
  for (const _ of ['first', 'second'])
    sendFile(() => {
      sent.push(copies());
      return send();
    }, upload).catch(() => {});
  await settle();
  expect(sent[0]).toEqual([expect.stringMatching(/\.png$/), expect.stringMatching(/\.png$/)]);
  expect(sent).toHaveLength(2);
  end?.();
  expect(copies()).toEqual([]);
});
