import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { GrowingTextInput } from '@/components/growingInput';
import { ShapedTextInput } from '@/components/inputs';
import { maskText } from '@/components/maskedInput';
import type { DigitsOf } from '@/eav/forms';
import { replaceAllNonNumericChars } from '@/utils/phone';
import type { TextDraft } from './TextDraft';

type Props = Omit<ComponentProps<typeof GrowingTextInput>, 'value' | 'onChangeText'> & {
  draft: TextDraft;
  mask?: string;
  digitsOf?: DigitsOf;
};

/** Formats a text by the mask. If all digits count, the text stays whole: it shows which mark was erased. */
function shape(mask: string, typed: string, before: string, digitsOf: DigitsOf = () => '') {
  const digits = digitsOf(typed);
  if (digits === undefined) return before;
  const isShorter = digits !== '' && digits.length < replaceAllNonNumericChars(typed).length;
  return (isShorter ? maskText(mask, digits) : maskText(mask, typed, before)).text;
}

/** A separate observer, so that a key redraws the text alone. */
export const TextRowInput = observer(function TextRowInput({
  draft,
  mask,
  digitsOf,
  onFocus,
  ...input
}: Props) {
  const begin: typeof onFocus = (event) => {
    draft.begin();
    onFocus?.(event);
  };
  if (!mask)
    return (
      <GrowingTextInput
        {...input}
        value={draft.text}
        onChangeText={(text) => draft.change(text)}
        onFocus={begin}
      />
    );
  const { endsOnReturn: _, ...oneLine } = input;
  return (
    <ShapedTextInput
      {...oneLine}
      value={draft.text}
      onChangeText={(text) => draft.change(shape(mask, text, draft.text, digitsOf))}
      onFocus={begin}
    />
  );
});
