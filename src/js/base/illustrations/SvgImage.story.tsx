import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { Typography } from '@/theme';
import { drawings, type SvgImageName } from './drawings';
import { SvgImage } from './SvgImage';

export default storyOf('Components', 'SvgImage', () => {
  const height = knobs.number('height', 100);
  return (
    <ScrollView contentContainerStyle={styles.all}>
      {(Object.keys(drawings) as SvgImageName[]).map((name) => (
        <View key={name} style={styles.one}>
          <SvgImage name={name} height={height} />
          <Text style={Typography.label_light.l}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  all: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16, padding: 16 },
  one: { alignItems: 'center' },
});
