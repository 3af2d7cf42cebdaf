/*
 * Shows the same avatar in four sizes side by side, with its title, theme, online dot and photo
 * address set by knobs. With the initials switched off the title is undefined, and the icon takes
 * their place.
 */
import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { CurrentEnvironment } from '@/services/environment';
import { Avatar } from './Avatar';

/**
 * The keys are the labels to choose from; undefined hides the dot, while false draws a grey one.
 */
const presence = { нет: undefined, 'в сети': true, 'не в сети': false };
const sizes = [24, 40, 64, 96];

export default storyOf('Components', 'Avatar', () => {
  const title = knobs.text('title', 'СМ');
  const props = {
    title: knobs.boolean('с инициалами', true) ? title : undefined,
    theme: knobs.arrayItem('theme', 0, ['blue', 'grey'] as const).value,
    online: presence[knobs.arrayItem('online', 1, Object.keys(presence) as (keyof typeof presence)[]).value],
    url: knobs.text('url', `${CurrentEnvironment.baseUrl}/api/upload/650`),
  };
  return (
    <View style={styles.row}>
      {sizes.map((size) => (
        <Avatar key={size} size={size} {...props} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
});
