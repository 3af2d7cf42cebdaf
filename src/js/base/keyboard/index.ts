export { useKeyboardHeight } from '@/platform/keyboard';
export { useKeyboardVisible } from './useKeyboardVisible';
export { ZemlarKeyboardAvoidingView } from './ZemlarKeyboardAvoidingView';
