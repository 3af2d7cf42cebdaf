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
    // After a slide-out the animation has run already; here the sheet is dismissed at once.
    if (!ref.current?.leaving) navigationTree.holdPresses();
    // It is shown as either a modal or an overlay; the other call does nothing.
    void NavigationService.dismissOverlay(componentId).catch(() => {});
    void NavigationService.dismissModal(componentId);
  }, [componentId]);

  /** Closes the sheet after a person's press: what they have typed is not thrown away without a question. */
  const closeModalize = useCallback(() => {
    if (componentId) void leave(componentId, dismiss);
  }, [componentId, dismiss]);

  /** Hands the result to the caller, then closes. Only the first press on a sheet that stays gives an answer. */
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
