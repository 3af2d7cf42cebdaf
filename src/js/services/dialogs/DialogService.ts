import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';

export interface DialogInputs {
  label: string;
  description?: string;
  /** The step of the right button cannot be undone. */
  isDestructive?: boolean;
  /** The right, emphasised button. */
  discardText?: string;
  /** The left, secondary button. */
  actionText?: string;
  onAccept?: () => void;
  onDiscard?: () => void;
  /** The screen that the question is about. If it closes by itself, the dialog closes, too. */
  about?: string;
  /** Called on a press beside the card, and if the dialog cannot be shown: the caller may be waiting. */
  onDismiss?: () => void;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    DialogModalize: DialogInputs;
  }
}

export const DialogService = {
  showDialog(passProps: DialogInputs): void {
    NavigationService.showModal({
      name: MODALIZE_NAVIGATION_COMPONENTS.DialogModalize.name,
      passProps,
      options: { animation: 'none', backgroundColor: 'transparent' },
    }).catch(() => passProps.onDismiss?.());
  },

  showStandardDialog(passProps: DialogInputs): void {
    DialogService.showDialog(passProps);
  },

  async closeDialog({ componentId }: { componentId: string }): Promise<void> {
    await NavigationService.dismissModal(componentId);
  },
};
