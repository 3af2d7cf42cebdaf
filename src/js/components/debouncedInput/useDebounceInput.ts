import { useCallback, useMemo, useRef, useState } from 'react';
import type { TextInput } from '@/base/text';
import { DebounceConstants, debounce } from '@/utils/debounce';
import type { DebouncedInputOptions } from './DebouncedInputModel';

/** The text of one input, held by its view. */
export function useInput({ value: initial = '', placeholder }: Omit<DebouncedInputOptions, 'delay'> = {}) {
  const ref = useRef<TextInput>(null);
  const [value, onChangeText] = useState(initial);
  const focus = useCallback(() => ref.current?.focus(), []);
  return { ref, value, onChangeText, placeholder, focus };
}

/** The text of one input, also as it stood when typing last paused. */
export function useDebounceInput(options: DebouncedInputOptions = {}) {
  const { delay = DebounceConstants.textInput } = options;
  const { value, onChangeText: setValue, placeholder } = useInput(options);
  const [debouncedValue, setDebouncedValue] = useState(options.value ?? '');
  const handler = useMemo(() => debounce(setDebouncedValue, delay), [delay]);
  const onChangeText = useCallback(
    (text: string) => {
      handler(text);
      setValue(text);
    },
    [handler, setValue],
  );
  return { debouncedValue, value, onChangeText, placeholder };
}
