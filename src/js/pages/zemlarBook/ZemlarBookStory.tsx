import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { FlatList } from '@/base/flatList';
import { SvgIcon } from '@/base/icons';
import { useKeyboardHeight } from '@/base/keyboard';
import { type StoryConfig, StoryContext, ZemlarBookStoryModel } from '@/base/story';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { Header } from './Header';
import { ZemlarBookKnobWrapper } from './knobs/ZemlarBookKnobWrapper';

export { StoryContext };

interface Props extends ScreenProps {
  storyConfig?: StoryConfig;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    ZemlarBookStory: { storyConfig?: StoryConfig };
  }
}

const EditIcon = ({ stroke }: { stroke: string }) => <SvgIcon name="Edit" Stroke={stroke} />;

/** A story, and a panel with its knobs that can be opened. */
export default observer(function ZemlarBookStory({ storyConfig, componentId }: Props) {
  const [model] = useState(() => new ZemlarBookStoryModel());
  const [open, setOpen] = useState(false);

  useLayoutEffect(() => {
    if (!storyConfig) void NavigationService.pop(componentId);
  }, [storyConfig, componentId]);

  const Story = storyConfig?.component;
  if (!Story) return null;
  return (
    <StoryContext.Provider value={model}>
      <SafeAreaView style={styles.page}>
        <Header
          title={storyConfig.name}
          buttons={[{ Component: EditIcon, label: 'Параметры', onPress: () => setOpen(!open) }]}
        />
        <View style={styles.story}>
          <Story />
        </View>
        {open && <Knobs model={model} />}
      </SafeAreaView>
    </StoryContext.Provider>
  );
});

const Knobs = observer(function Knobs({ model }: { model: ZemlarBookStoryModel }) {
  const keyboard = useKeyboardHeight();
  return (
    <View style={[styles.knobs, { bottom: keyboard, height: keyboard > 0 ? 100 : '50%' }]}>
      <FlatList
        data={model.knobs}
        keyExtractor={({ title }) => title}
        renderItem={({ item }) => <ZemlarBookKnobWrapper model={item} />}
        ItemSeparatorComponent={Separator}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
    </View>
  );
});

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  story: { flex: 1 },
  knobs: {
    position: 'absolute',
    left: 0,
    right: 0,
    padding: DEFAULT_SPACING * 2,
    backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY,
  },
  separator: { height: 1, marginVertical: DEFAULT_SPACING * 4, backgroundColor: ColorTheme.BLACK_0_8 },
});
