import { useMemo, useState } from 'react';
import { SvgIcon } from '@/base/icons';
import { knobs, storyOf } from '@/base/story';
import { GrowingTextInput } from '@/components/growingInput';
import { AbstractFieldTextFormController } from '@/eav/forms';
import { ColorTheme, Typography } from '@/theme';
import { DefaultFieldCell } from './DefaultFieldCell';
import { FloatingLabelContainer } from './FloatingLabelContainer';
import { StoryField, storyField } from './storyField';

const icon = <SvgIcon name="Attach" Stroke={ColorTheme.DARK_GREY} />;

export default storyOf('Components', 'DefaultFieldCell', () => {
  const error = knobs.text('errorText', '');
  const hint = knobs.text('hint', 'hint');
  const label = knobs.text('label', '*Стоимость объекта');
  const hasLeft = knobs.boolean('Видимость левого компонента', true);
  const hasRight = knobs.boolean('Видимость правого компонента', true);
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const controller = useMemo(
    () => new AbstractFieldTextFormController({ ...storyField({ key: '', hint }), storeProps: {} }),
    [hint],
  );
  return (
    <StoryField controller={controller} error={error}>
      <DefaultFieldCell
        model={controller}
        LeftButtons={hasLeft ? [icon] : []}
        RightComponent={hasRight && icon}
        typed
      >
        <FloatingLabelContainer controller={controller} label={label} isRaised={isFocused || text !== ''}>
          <GrowingTextInput
            aria-label={label}
            style={Typography.paragraph.s}
            value={text}
            onChangeText={setText}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
          />
        </FloatingLabelContainer>
      </DefaultFieldCell>
    </StoryField>
  );
});
