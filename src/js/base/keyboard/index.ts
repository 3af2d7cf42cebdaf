export { useKeyboardHeight } from '@/platform/keyboard';
export { useBottomInset } from './useBottomInset';
export { useKeyboardVisible } from './useKeyboardVisible';
export { ZemlarKeyboardAvoidingView } from './ZemlarKeyboardAvoidingView';
