/** @jest-environment node */
import { listen } from '../local-platform/listen';
import { serve } from './serve';

test('a port that is named and taken is an error', async () => {
  const { port, close } = await listen({ now: new Date() });
  const told = jest.spyOn(console, 'error').mockReturnValue();
  jest.spyOn(process, 'exit').mockImplementation((code) => {
    throw new Error(`ended with ${code}`);
  });
  await expect(serve({ dist: '', port: String(port) })).rejects.toThrow('ended with 1');
  expect(told).toHaveBeenCalledWith(`Port ${port} is taken`);
  await close();
});
