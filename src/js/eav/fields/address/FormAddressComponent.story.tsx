import { useEffect, useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldAddressFormController } from '@/eav/forms';
import { FormAddressComponent } from './FormAddressComponent';

export default storyOf('Fields', 'FormAddressComponent', () => {
  const text = knobs.text('text', 'Адрес*');
  const hint = knobs.text('hint', 'Всплывающая подсказка');
  const error = knobs.text('error', '');
  const controller = useMemo(
    () =>
      new AbstractFieldAddressFormController({
        ...AbstractFieldAddressFormController.getRandomConstructorProps({
          key: '1',
          appearance: { hint, header: { title: { text } } },
        }),
        storeProps: { sections: [], selectedItems: [] },
      }),
    [hint, text],
  );
  useEffect(() => controller.setError(error || undefined), [controller, error]);
  return <FormAddressComponent controller={controller} />;
});
