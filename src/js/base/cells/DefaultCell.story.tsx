import { useState } from 'react';
import { View } from 'react-native';
import { Appearances, DefaultCellAppearances, DefaultCellSizeAppearances } from '@/base/appearance';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { ColorTheme, GlobalStyles } from '@/theme';
import { DefaultCell } from './DefaultCell';

export default storyOf('Components', 'DefaultCell', () => {
  const [pressed, setPressed] = useState('ничего');
  const title = knobs.text('Название', 'По дате следующего контакта');
  return (
    <View>
      <Text style={[GlobalStyles.EmptyText, GlobalStyles.default_margin_4]}>Нажато: {pressed}</Text>
      <DefaultCell
        stateAppearances={DefaultCellAppearances.cell}
        Text={{ title }}
        Left={{ Icon: { name: 'Sort' }, pressable: false }}
        Right={
          knobs.boolean('Отметка', true) && {
            Icon: { name: 'Done', props: { Stroke: ColorTheme.BLUE_600P } },
            pressable: false,
          }
        }
        onPress={() => setPressed('строка')}
      />
      <DefaultCell
        stateAppearances={DefaultCellAppearances.cell}
        Text={{ title: 'Своя кнопка справа' }}
        Left={{ Icon: { name: 'Call' }, pressable: false }}
        Right={{
          stateAppearances: Appearances.icon_gray,
          Icon: { name: 'MoreVertical' },
          onPress: () => setPressed('кнопка справа'),
        }}
        onPress={() => setPressed('строка')}
      />
      <View style={[GlobalStyles.CenterRow, GlobalStyles.default_padding_4, { columnGap: 8 }]}>
        {(['default', 'focused'] as const).map((state, index) => (
          <DefaultCell
            key={state}
            stateAppearances={DefaultCellAppearances.chips}
            sizesAppearance={DefaultCellSizeAppearances.chips}
            size="medium"
            state={state}
            Text={{ title: index ? 'Все' : 'Задачи' }}
            Right={{ Text: { title: index ? '24' : '7' }, pressable: false }}
            onPress={() => setPressed('группа')}
          />
        ))}
      </View>
    </View>
  );
});
