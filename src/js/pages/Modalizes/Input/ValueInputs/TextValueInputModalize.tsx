import { useState } from 'react';
import { MeasurementTextInput } from '@/components/inputs';
import { maskText } from '@/components/maskedInput';
import { useUnsaved } from '@/services/leaving';
import type { TextValueInputs } from '@/services/sheets';
import { useAbstractValueModalize } from './useAbstractValueModalize';
import { ValueInputSheet } from './ValueInputSheet';

/** Asks for a text, or for two. */
export default function TextValueInputModalize(props: TextValueInputs) {
  const {
    initValues = [],
    required,
    measurement,
    textInputMaskProps: { mask, ...TextInputProps } = {},
  } = props;
  const sheet = useAbstractValueModalize(props);
  const [first] = useState(() => sheet.placeHolders.map((_, index) => initValues[index] ?? ''));
  const [texts, setTexts] = useState(first);
  useUnsaved(() => texts.some((text, index) => text !== first[index]));

  const change = (index: number, typed: string) =>
    setTexts((before) =>
      before.map((text, at) => {
        if (at !== index) return text;
        return mask ? maskText(mask, typed, text).text : typed;
      }),
    );

  return (
    <ValueInputSheet
      sheet={sheet}
      title={props.title}
      disabled={required && texts.includes('')}
      onApply={() => props.onApplyText(texts)}
    >
      {sheet.placeHolders.map((placeholder, index) => (
        <MeasurementTextInput
          key={placeholder ?? ''}
          containerStyle={equal}
          value={texts[index]}
          onChangeText={(typed) => change(index, typed)}
          placeholder={placeholder}
          measurement={measurement}
          TextInputProps={TextInputProps}
        />
      ))}
    </ValueInputSheet>
  );
}

const equal = { flex: 1 };
