import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { ColorTheme } from '@/theme';
import { ActionCard } from './ActionCard';

export default storyOf('Components', 'ActionCard', () => (
  <View style={styles.band}>
    <ActionCard
      title={knobs.text('title', 'Заказ планировки')}
      iconName="FloorPlan"
      count={knobs.number('count', 9)}
    />
    <ActionCard title="Заказ юристам" iconName="OrderLawyer" count={250} />
    <ActionCard title="Без счёта" iconName="Deals" />
  </View>
));

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    padding: 16,
    backgroundColor: ColorTheme.BLUE_600P,
  },
});
