import { useKeyboardHeight } from '@/platform/keyboard';

export const useKeyboardVisible = () => useKeyboardHeight() > 0;
