import { useState } from 'react';
import { View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { AbstractFilterFormController } from '@/eav/forms';
import { ELabelMode, FloatingLabelContainer } from './FloatingLabelContainer';

const modes = Object.values(ELabelMode);

export default storyOf('Components', 'FloatingLabelContainer', () => {
  const [controller] = useState(() =>
    AbstractFilterFormController.getRandomFulledAbstractField({ key: '0' }),
  );
  return (
    <View style={{ margin: 8 }}>
      <FloatingLabelContainer
        controller={controller}
        isRaised={knobs.boolean('isRaised', false)}
        mode={knobs.arrayItem('mode', modes.indexOf('default'), modes).value}
        label={knobs.text('label', 'Лет в собственности*')}
        duration={knobs.number('duration', 200)}
      />
    </View>
  );
});
