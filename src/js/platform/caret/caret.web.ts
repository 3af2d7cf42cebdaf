import type { caretOf as Declared } from './caret';

export const caretOf: typeof Declared = ({ target, nativeEvent }) => {
  const input = target as unknown as HTMLInputElement;
  return {
    at: input.selectionEnd ?? input.value.length,
    erasedAhead: (nativeEvent as unknown as InputEvent).inputType === 'deleteContentForward',
    moveTo: (place) => input.setSelectionRange(place, place),
  };
};
