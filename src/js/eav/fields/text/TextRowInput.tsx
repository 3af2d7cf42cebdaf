import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { GrowingTextInput } from '@/components/growingInput';
import { maskText } from '@/components/maskedInput';
import type { TextDraft } from './TextDraft';

type Props = Omit<ComponentProps<typeof GrowingTextInput>, 'value' | 'onChangeText'> & {
  draft: TextDraft;
  mask?: string;
};

/** A separate observer, so that a key redraws the text alone. */
export const TextRowInput = observer(function TextRowInput({
  draft,
  mask,
  onFocus,
  onBlur,
  ...input
}: Props) {
  return (
    <GrowingTextInput
      {...input}
      value={draft.text}
      onChangeText={(text) => draft.change(mask ? maskText(mask, text, draft.text).text : text)}
      onFocus={(event) => {
        draft.begin();
        onFocus?.(event);
      }}
      onBlur={onBlur}
    />
  );
});
