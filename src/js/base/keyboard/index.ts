export { useKeyboardHeight } from '@/platform/keyboard';
export { ZemlarKeyboardAvoidingView } from './ZemlarKeyboardAvoidingView';
