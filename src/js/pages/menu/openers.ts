import type { StoryConfig } from '@/base/story';
import { settings } from '@/platform/device';
import { links } from '@/platform/links';
import {
  MODALIZE_NAVIGATION_COMPONENTS,
  NAVIGATION_COMPONENTS,
  NavigationService,
} from '@/services/navigation';

export const toTermOfUse = () =>
  NavigationService.showModalize({ name: MODALIZE_NAVIGATION_COMPONENTS.TermsOfUseModalize.name });

/** Opens the page on the agency's website, if its address is known. */
export const toPolicy = async () => {
  if (settings.policyUrl) await links.open(settings.policyUrl).catch(() => {});
};

interface Opening {
  /** A screen on the stack where the new one opens. */
  componentId: string;
}

export const toZemlarBookList = ({ componentId }: Opening) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.ZemlarBookList.name });

export const toZemlarBookStory =
  ({ componentId, passProps }: Opening & { passProps: StoryConfig }) =>
  () =>
    NavigationService.push(componentId, {
      name: NAVIGATION_COMPONENTS.ZemlarBookStory.name,
      passProps: { storyConfig: passProps },
    });

/** Shows a button for the catalogue above any screen, which can still be used. */
export const toZemlarBookButtonOverlay = () =>
  NavigationService.showOverlay({
    name: MODALIZE_NAVIGATION_COMPONENTS.ZemlarBookOverlay.name,
    options: { backgroundColor: 'transparent', interceptTouchOutside: false, besideScreen: true },
  });
