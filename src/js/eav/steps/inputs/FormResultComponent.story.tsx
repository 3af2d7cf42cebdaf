import { useMemo } from 'react';
import { storyOf } from '@/base/story';
import { storyField } from '@/eav/fields/frame/storyField';
import { AbstractFieldDateWithTextValue } from '@/eav/forms';
import { FormResultComponent } from './dateSteps';

export default storyOf('Fields', 'FormResultComponent', () => {
  const controller = useMemo(
    () =>
      new AbstractFieldDateWithTextValue(
        { ...storyField({ key: '1' }), storeProps: { mainUserTimeZone: '' } },
        { external_id: '1' },
      ),
    [],
  );
  return <FormResultComponent controller={controller} />;
});
