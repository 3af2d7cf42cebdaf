import { MainButton } from '@/base/buttons';
import { storyOf } from '@/base/story';
import { toZemlarBookButtonOverlay } from '@/pages/menu/openers';
import { NavigationService, useComponentId } from '@/services/navigation';

const names = ['TestClustersYaMap', 'TestImageField', 'TestFilterFormGenerator'] as const;

/** The developers' screens to which no other way leads. */
function TestScreens() {
  const componentId = useComponentId()!;
  return (
    <>
      {names.map((name) => (
        <MainButton key={name} title={name} onPress={() => NavigationService.push(componentId, { name })} />
      ))}
      <MainButton title="ZemlarBookOverlay" onPress={toZemlarBookButtonOverlay} />
    </>
  );
}

export default storyOf('Page', 'TestScreens', TestScreens);
