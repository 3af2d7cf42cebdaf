import { useMemo } from 'react';
import { knobs } from '@/base/story';
import { DefaultTextInputWithModel, type TextInputModel } from '@/components/inputs';
import { GlobalStyles } from '@/theme';

/** The story of an input that is drawn from a model of this class. */
export const inputStory = (Model: new (props: { placeholder: string }) => TextInputModel, initial: string) =>
  function InputStory() {
    const placeholder = knobs.text('placeholder', initial);
    const model = useMemo(() => new Model({ placeholder }), [placeholder]);
    return <DefaultTextInputWithModel model={model} style={GlobalStyles.default_margin_4} />;
  };
