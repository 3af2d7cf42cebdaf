import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { TopBar } from '@/base/topBar';
import { type ImagesListInputs, SupportedDiffTypesFile } from '@/components/media';
import { useWindowSize } from '@/platform/window';
import {
  NavigationService,
  type ScreenOptions,
  type ScreenProps,
  useNavigationStatusBarAppearance,
} from '@/services/navigation';
import { ColorTheme } from '@/theme';

export const options: ScreenOptions = { statusBar: { style: 'light' } };

/** Pictures on the whole screen, one a page. */
export default function ImagesListModalize({
  componentId,
  images,
  initialIndex,
}: ImagesListInputs & ScreenProps) {
  const { width } = useWindowSize();
  const [index, setIndex] = useState(initialIndex);
  const [barHeight, setBarHeight] = useState(0);
  const [height, setHeight] = useState(0);
  useNavigationStatusBarAppearance({ backgroundColor: ColorTheme.BLACK });

  return (
    <View style={styles.screen}>
      <TopBar
        title={`${index + 1} из ${images.length}`}
        colors={['black', 'black']}
        titleStyle={styles.title}
        backIconColor={ColorTheme.WHITE}
        showBack
        onSpecificBack={() => void NavigationService.dismissModal(componentId)}
        onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
      />
      <FlatList
        data={images}
        keyExtractor={(_, at) => String(at)}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        initialScrollIndex={initialIndex}
        getItemLayout={(_, at) => ({ index: at, length: width, offset: width * at })}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pages}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        extraData={height}
        renderItem={({ item, index: at }) => (
          <SupportedDiffTypesFile
            uri={item.uri}
            mime={item.mime}
            resizeMode="contain"
            label={`Изображение ${at + 1}`}
            ContainerStyle={{ width, height }}
          />
        )}
      />
      {/* As high as the bar above, so that the pictures are in the middle. */}
      <View style={{ height: barHeight }} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  title: { color: ColorTheme.WHITE },
  pages: { flex: 1 },
});
