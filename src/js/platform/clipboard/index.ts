import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  async write(text: string): Promise<void> {
    if (!(await setStringAsync(text))) throw new Error('The system did not take the text');
  },
  read: (): Promise<string> => getStringAsync(),
};
