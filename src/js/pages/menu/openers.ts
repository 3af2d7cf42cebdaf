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

/** The page stands on the agency's site; without its address there is nothing to open. */
export const toPolicy = async () => {
  if (settings.policyUrl) await links.open(settings.policyUrl).catch(() => {});
};

interface Opening {
  /** A screen on the stack that the new one goes on. */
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

/** A button of the catalogue over whatever screen is open; the screen can be used beside it. */
export const toZemlarBookButtonOverlay = () =>
  NavigationService.showOverlay({
    name: MODALIZE_NAVIGATION_COMPONENTS.ZemlarBookOverlay.name,
    options: { backgroundColor: 'transparent', interceptTouchOutside: false, besideScreen: true },
  });
