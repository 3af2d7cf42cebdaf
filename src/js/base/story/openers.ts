import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { StoryConfig } from './storyOf';

interface Opener {
  /** The screen on whose stack the catalogue opens. */
  componentId: string;
}

export const toZemlarBookList = ({ componentId }: Opener) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.ZemlarBookList.name });

/** Gives a press handler that opens the story. */
export const toZemlarBookStory =
  ({ componentId, passProps }: Opener & { passProps: StoryConfig }) =>
  () =>
    NavigationService.push(componentId, {
      name: NAVIGATION_COMPONENTS.ZemlarBookStory.name,
      passProps: { storyConfig: passProps },
    });
