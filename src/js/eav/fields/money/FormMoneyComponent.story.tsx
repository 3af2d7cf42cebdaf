import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldMoneyFormController } from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';
import { FormMoneyComponent } from './FormMoneyComponent';

export default storyOf('Fields', 'FormMoneyComponent', () => {
  const placeholder = knobs.text('text', 'Введите что-нибудь');
  const title = knobs.text('header', 'Сумма доплаты');
  const error = knobs.text('error', '');
  const min = Number.parseFloat(knobs.text('min', '1000'));
  const max = Number.parseFloat(knobs.text('max', '50000'));
  const controller = useMemo(() => {
    const props = storyField({ key: '123', title, placeholder, formOptions: { type: 'integer' } });
    return new AbstractFieldMoneyFormController({
      ...props,
      storeProps: { values: [{ value: '123' }] },
      range: { min, max },
    });
  }, [title, placeholder, min, max]);
  return (
    <StoryField
      controller={controller}
      error={error}
      note="Чтобы убрать слайдер, нужно поставить max в значение 0"
    >
      <FormMoneyComponent controller={controller} />
    </StoryField>
  );
});
