import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { ColorTheme } from '@/theme';
import { ActionCard } from './ActionCard';

export default storyOf('Components', 'ActionCard', () => (
  <View style={styles.band}>
    <ActionCard
      title={knobs.text('title', 'Раздел')}
      count={knobs.text('count', '2')}
      iconName="OrderMoney"
    />
  </View>
));

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    padding: 16,
    backgroundColor: ColorTheme.BLUE_600P,
  },
});
