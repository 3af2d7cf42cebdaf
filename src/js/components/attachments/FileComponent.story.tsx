import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { ColorTheme } from '@/theme';
import { FileComponent } from './FileComponent';

export default storyOf('Components', 'FileComponent', () => {
  const name = knobs.text('name', 'Договор на оказание услуг.pdf');
  const file = {
    id: knobs.number('id', 100),
    name,
    basename: name,
    mime: 'application/pdf',
    size: knobs.number('size', 2048),
  };
  return (
    <View style={styles.row}>
      <FileComponent file={file} style={styles.tile} />
      <FileComponent style={styles.tile} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 16, padding: 16 },
  tile: { width: 120, height: 72, backgroundColor: ColorTheme.BLACK_0_04 },
});
