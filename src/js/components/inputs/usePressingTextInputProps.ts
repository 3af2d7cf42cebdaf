import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextInput } from '@/base/text';

/** Whether a text input is pressed or edited. Editing ends when the keyboard is hidden, so that a field commits its value. */
export function usePressingTextInputProps() {
  const ref = useRef<TextInput>(null);
  const [pressed, setPressed] = useState(false);
  const [focused, setFocused] = useState(false);
  const state = focused ? 'focused' : pressed ? 'pressed' : undefined;
  const stateRef = useRef<typeof state>(undefined);
  useEffect(() => {
    stateRef.current = state;
  }, [state]);

  const focus = useCallback(() => ref.current?.focus(), []);
  const blur = useCallback(() => ref.current?.blur(), []);
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => stateRef.current === 'focused' && blur());
    return () => hiding.remove();
  }, [blur]);

  const textInputProps = useMemo(
    () => ({
      ref,
      onPressIn: () => setPressed(true),
      onPressOut: () => setPressed(false),
      onFocus: () => setFocused(true),
      onBlur: () => setFocused(false),
    }),
    [],
  );
  return { ref, state, stateRef, focus, blur, textInputProps } as const;
}
