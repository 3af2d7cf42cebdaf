import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { GrowingTextInput } from '@/components/growingInput';
import { ShapedTextInput } from '@/components/inputs';
import { maskText } from '@/components/maskedInput';
import type { TextDraft } from './TextDraft';

type Props = Omit<ComponentProps<typeof GrowingTextInput>, 'value' | 'onChangeText'> & {
  draft: TextDraft;
  mask?: string;
};

/** A separate observer, so that a key redraws the text alone. */
export const TextRowInput = observer(function TextRowInput({ draft, mask, onFocus, ...input }: Props) {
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
      onChangeText={(text) => draft.change(maskText(mask, text, draft.text).text)}
      onFocus={begin}
    />
  );
});
