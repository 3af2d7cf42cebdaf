import { type SoftInputMode, setSoftInputMode } from '@/platform/keyboard';

export const KeyboardAdjustService = {
  setMode: ({ mode }: { mode: SoftInputMode }) => setSoftInputMode(mode),
};
