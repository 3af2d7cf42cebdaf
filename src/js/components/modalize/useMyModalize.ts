import { useCallback, useRef } from 'react';
import { navigationTree } from '@/platform/navigation';
import { leave } from '@/services/leaving';
import { NavigationService, useComponentId, useHardwareBack } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import type { SheetHandle } from './SheetFrame';

/** Opens and closes the sheet that a screen consists of. The sheet's Back closes it without an answer. */
export function useMyModalize() {
  const componentId = useComponentId();
  const ref = useRef<SheetHandle>(null);
  const answered = useRef(false);

  const dismiss = useCallback(() => {
    answered.current = true;
    if (!componentId) return;
    // A sheet that slides out still catches the second half of a double press. Here it disappears at once.
    if (!ref.current?.leaving) navigationTree.holdPresses();
    // The sheet is either an overlay or a modal. The call for the other kind does nothing.
    void NavigationService.dismissOverlay(componentId).catch(() => {});
    void NavigationService.dismissModal(componentId);
  }, [componentId]);

  /** Closes the sheet after a press. Asks first if unsaved input would be lost. */
  const closeModalize = useCallback(() => {
    if (componentId) void leave(componentId, dismiss);
  }, [componentId, dismiss]);

  /** Gives the result to the caller and closes the sheet. Further presses while it closes give no result. */
  const answer = useCallback(
    (give: () => void, afterwards?: () => void) => {
      if (answered.current || ref.current?.leaving) return;
      answered.current = true;
      try {
        give();
      } finally {
        dismiss();
      }
      afterwards?.();
    },
    [dismiss],
  );

  const onOpen = useCallback(() => {
    if (!componentId) return;
    navigationTree.mergeOptions(componentId, { statusBar: { backgroundColor: ColorTheme.BLACK_0_48 } });
  }, [componentId]);

  useHardwareBack(closeModalize);

  return { ref, onOpen, onClosed: dismiss, closeModalize, answer };
}
