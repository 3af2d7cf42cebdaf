import { useHardwareBack } from '@/services/navigation';

/**
 * Runs `handler` on the hardware back button while the view is shown on the visible top screen. The press ends there:
 * the system's own back never runs.
 */
export const useBackHandler = (handler: () => void) => useHardwareBack(handler);
