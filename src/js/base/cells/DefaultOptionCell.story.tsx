import { useState } from 'react';
import { Text, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { ColorTheme, GlobalStyles } from '@/theme';
import { CellWrapper } from './CellWrapper';
import { DefaultOptionCell } from './DefaultOptionCell';

export default storyOf('Components', 'DefaultOptionCell', () => {
  const [pressed, setPressed] = useState('ничего');
  const title = knobs.text('Имя', 'Крыжановская-Воскресенская Маргарита Константиновна');
  const person = {
    Text: { title },
    subTitle: { text: knobs.text('Должность', 'Руководитель юридического отдела') },
    iconProps: { name: 'Person', Stroke: ColorTheme.DARK_GREY } as const,
    onPress: () => setPressed('строка'),
    onIconPress: () => setPressed('крестик'),
  };
  return (
    <View>
      <Text style={[GlobalStyles.EmptyText, GlobalStyles.default_margin_4]}>Нажато: {pressed}</Text>
      <DefaultOptionCell {...person} loading={knobs.boolean('loading', false)} />
      <DefaultOptionCell {...person} state="focused" couldDelete testID="chosen" />
      <DefaultOptionCell {...person} state="error" />
      <DefaultOptionCell Text={{ title: 'Только название' }} onPress={person.onPress} />
      <View style={GlobalStyles.default_margin_4}>
        <CellWrapper topBorder>
          <Text style={GlobalStyles.FieldText}>Сокол</Text>
        </CellWrapper>
        <CellWrapper bottomBorder>
          <Text style={GlobalStyles.FieldText}>Аэропорт</Text>
        </CellWrapper>
      </View>
    </View>
  );
});
