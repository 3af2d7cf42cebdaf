import type { TextInput } from 'react-native';
import type { caretOf as Declared } from './caret';

export const caretOf: typeof Declared = ({ target, nativeEvent }) => {
  const { text, selection } = nativeEvent as { text: string; selection?: { end: number } };
  return {
    at: selection?.end ?? text.length,
    erasedAhead: false,
    moveTo: (place) => (target as unknown as TextInput).setSelection(place, place),
  };
};
