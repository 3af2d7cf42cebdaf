import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { GlobalStyles } from '@/theme';
import { TelegramTabs, type TelegramTabsHandle } from './TelegramTabs';

const titles = ['Все', 'Заявки', 'Сделки и документы', 'Объекты', 'Задачи', 'Новости', 'Моя компания'];

export default storyOf('Components', 'TelegramTabs', () => {
  const strip = useRef<TelegramTabsHandle>(null);
  const [chosen, setChosen] = useState(titles[0]);
  const count = knobs.number('count', 120);
  const equal = knobs.boolean('addSpace', false);
  const tabs = titles
    .slice(0, equal ? 2 : titles.length)
    .map((title, index) => ({ title, key: index, countModel: { count: index === 1 ? count : 0 } }));
  return (
    <View style={styles.all}>
      <TelegramTabs
        key={String(equal)}
        ref={strip}
        tabs={tabs}
        addSpace={equal}
        onSelectTab={({ title }) => setChosen(title)}
      />
      <Text style={GlobalStyles.EmptyText}>Выбрано: {chosen}</Text>
      <MainButton
        title="Последняя"
        appearanceType="link"
        onPress={() => strip.current?.selectIndex(tabs.length - 1)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ all: { gap: 24, paddingVertical: 16 } });
