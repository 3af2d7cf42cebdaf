import { useHardwareBack } from '@/services/navigation';

/**
 * Runs `handler` on the hardware back button while the view's screen is the visible top one. The system's own
 * back does not run then.
 */
export const useBackHandler = (handler: () => void) => useHardwareBack(handler);
