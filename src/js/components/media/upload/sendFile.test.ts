/** @jest-environment node */
import { stepsAt } from '@/services/session';
import { sendFile } from './sendFile';

test('whoever signs in next does not wait for the uploads of the last session', async () => {
  const path = URL.createObjectURL(new Blob(['text']));
  const upload = { file: { path, name: 'Список.txt', type: 'text/plain' }, fields: [] };
  const send = jest.fn(() => new Promise<never>(() => {}));
  for (let file = 0; file < 5; file++) void sendFile(send, upload);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(send).toHaveBeenCalledTimes(3);
  for (const end of stepsAt('services') ?? []) end();
  expect(await sendFile(async () => ({ data: [7] }), upload)).toEqual({ data: [7] });
});
