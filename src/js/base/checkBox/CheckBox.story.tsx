import { useState } from 'react';
import { View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { GlobalStyles } from '@/theme';
import { CheckBox } from './CheckBox';
import { CheckBoxCell } from './CheckBoxCell';

export default storyOf('Components', 'CheckBox', () => {
  const [selected, setSelected] = useState(false);
  const size = knobs.number('Размер', 20);
  return (
    <View style={[GlobalStyles.default_padding_4, { rowGap: 24 }]}>
      <CheckBoxCell
        selected={selected}
        checkBoxSize={size}
        title={{ text: knobs.text('Название', 'Только мои заявки') }}
        onPress={() => setSelected(!selected)}
      />
      <CheckBoxCell selected title={{ text: 'Нажатия берет строка вокруг' }} pressable={false} />
      <View style={[GlobalStyles.CenterRow, { columnGap: 16 }]}>
        <CheckBox size={size} />
        <CheckBox size={size} selected />
      </View>
    </View>
  );
});
