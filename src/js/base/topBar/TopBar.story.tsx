import { useState } from 'react';
import { View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { ColorTheme } from '@/theme';
import { TopBar } from './TopBar';

export default storyOf('Components', 'TopBar', () => {
  const [searchable, setSearchable] = useState(false);
  const [text, setText] = useState('');
  const filtered = knobs.boolean('фильтр задан', true);
  const search = { Icon: { name: 'Search' }, onPress: () => setSearchable(true) } as const;
  const filter = {
    Icon: { name: 'Filter', badge: filtered ? { color: ColorTheme.Red_error_enabled } : undefined },
  } as const;
  const closing = knobs.boolean('rightCloseButton', false);
  return (
    <View>
      <TopBar
        title={knobs.text('title', 'Заявки')}
        subtitle={knobs.text('subtitle', '')}
        showBack={knobs.boolean('showBack', true)}
        withSeparator={knobs.boolean('withSeparator', false)}
        rightButtons={[filter, search]}
        rightCloseButton={closing ? {} : undefined}
        searchProps={{
          searchable,
          textInputProps: { value: text, onChangeText: setText, placeholder: 'Найти заявку' },
          onBackPressed: () => setSearchable(false),
        }}
      />
    </View>
  );
});
