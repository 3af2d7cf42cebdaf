import { View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { storyOf } from '@/base/story';
import { toZemlarBookButtonOverlay } from '@/pages/menu/openers';
import { NavigationService, useComponentId } from '@/services/navigation';
import { GlobalStyles } from '@/theme';

const names = ['TestClustersYaMap', 'TestImageField', 'TestFilterFormGenerator'] as const;

const Way = (props: { title: string; onPress: () => void }) => (
  <MainButton appearanceType="link_button_gray" sizeAppearanceType="button" {...props} />
);

/** Developers' screens that cannot be opened in another way. */
function TestScreens() {
  const componentId = useComponentId()!;
  return (
    <View style={[GlobalStyles.default_padding_4, { rowGap: 8 }]}>
      {names.map((name) => (
        <Way key={name} title={name} onPress={() => NavigationService.push(componentId, { name })} />
      ))}
      <Way title="ZemlarBookOverlay" onPress={toZemlarBookButtonOverlay} />
    </View>
  );
}

export default storyOf('Page', 'TestScreens', TestScreens);
