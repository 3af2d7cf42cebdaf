import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { BasicTextInput } from './BasicTextInput';

export default storyOf('Components', 'BasicTextInput', () => {
  const [text, setText] = useState('');
  const shared = {
    value: text,
    onChangeText: setText,
    placeholder: knobs.text('placeholder', 'Комиссия'),
    size: knobs.arrayItem('size', 0, ['small', 'medium'] as const).value,
    isDisabled: knobs.boolean('isDisabled', false),
  };
  return (
    <View style={styles.all}>
      <BasicTextInput {...shared} />
      <BasicTextInput {...shared} isSearchBar />
      <BasicTextInput {...shared} Label={{ title: 'Подпись' }} />
      <BasicTextInput {...shared} isHidden Label={{ title: 'Скрытый текст' }} />
    </View>
  );
});

const styles = StyleSheet.create({ all: { gap: 16, padding: 16 } });
