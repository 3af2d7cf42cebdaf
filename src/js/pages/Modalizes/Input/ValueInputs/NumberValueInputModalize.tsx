import { useState } from 'react';
import type { NumberValueInputs } from '@/services/sheets';
import { NumberCell } from './NumberCell';
import { useAbstractValueModalize } from './useAbstractValueModalize';
import { ValueInputSheet } from './ValueInputSheet';

/** Asks for a number, or for a range of two. */
export default function NumberValueInputModalize(props: NumberValueInputs) {
  const { initValues = [], required, measurement, numberTextInputProps } = props;
  const sheet = useAbstractValueModalize(props);
  const [values, setValues] = useState(() => sheet.placeHolders.map((_, index) => initValues[index] ?? null));
  const [first = null, second = null] = values;
  const isReversed = first !== null && second !== null && first > second;

  return (
    <ValueInputSheet
      sheet={sheet}
      title={props.title}
      disabled={isReversed || (required && values.includes(null))}
      onApply={() => props.onApplyText(values)}
    >
      {sheet.placeHolders.map((placeholder, index) => (
        <NumberCell
          key={placeholder ?? ''}
          initialValue={values[index] ?? null}
          onChangeValue={(value) =>
            setValues((before) => before.map((old, at) => (at === index ? value : old)))
          }
          placeholder={placeholder}
          measurement={measurement}
          format={numberTextInputProps}
        />
      ))}
    </ValueInputSheet>
  );
}
