import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';

const loader = (id?: string) => ({
  name: MODALIZE_NAVIGATION_COMPONENTS.DefaultLoaderModalize.name,
  id,
  options: {
    animation: 'fade',
    backgroundColor: 'transparent',
    interceptTouchOutside: true,
    staysOnTop: true,
  } as const,
});

/** A loader that its opener removes by the id it chose, when the request has settled either way. */
export const toDefaultLoaderModalize = ({ componentIdToClose }: { componentIdToClose: string }) =>
  NavigationService.showOverlay(loader(componentIdToClose));

export async function toDefaultLoaderModalizeWithCloseCallback() {
  const componentId = await NavigationService.showOverlay(loader());
  return { componentId, close: () => NavigationService.dismissOverlay(componentId) };
}
