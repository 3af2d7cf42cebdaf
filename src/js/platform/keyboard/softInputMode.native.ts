import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';
import type { SoftInputMode } from './softInputMode';

/** Android's `SOFT_INPUT_ADJUST_…` flags. */
const FLAGS: Record<SoftInputMode, number> = { adjustResize: 0x10, adjustPan: 0x20, adjustNothing: 0x30 };
const ANDROID_11 = 30;

export function setSoftInputMode(mode: SoftInputMode): void {
  if (Platform.OS !== 'android') return;
  // Before Android 11 a window that is left alone gets no keyboard events, so no form could make room for it.
  if (mode === 'adjustNothing' && Platform.Version < ANDROID_11) return;
  // Our own module, in modules/soft-input.
  const module = requireOptionalNativeModule<{ setMode(flag: number): Promise<void> }>('SoftInput');
  void module?.setMode(FLAGS[mode]);
}
