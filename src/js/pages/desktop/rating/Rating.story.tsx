import { MainButton } from '@/base/buttons';
import { storyOf } from '@/base/story';
import { NAVIGATION_COMPONENTS, NavigationService, useComponentId } from '@/services/navigation';

function Rating() {
  const componentId = useComponentId();
  const { name } = NAVIGATION_COMPONENTS.AgentAndAgentShaftRatingWidget;
  return (
    <MainButton
      appearanceType="button"
      sizeAppearanceType="button"
      size="large"
      title="Открыть рейтинг"
      onPress={() => componentId && void NavigationService.push(componentId, { name })}
    />
  );
}

export default storyOf('Page', 'Rating', Rating);
