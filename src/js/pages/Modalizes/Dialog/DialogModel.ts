import type { DialogInputs } from '@/services/dialogs';

type Texts = Pick<DialogInputs, 'label' | 'description' | 'isDestructive' | 'discardText' | 'actionText'>;

/** The texts of a dialog. */
export class DialogModel {
  readonly DisplayedLabel: string;
  readonly DisplayedDescription: string;
  readonly IsDestructive: boolean;
  readonly DiscardText: string;
  readonly ActionText: string;

  constructor({
    label,
    description = '',
    isDestructive = false,
    discardText = 'Отмена',
    actionText = '',
  }: Texts) {
    this.DisplayedLabel = label;
    this.DisplayedDescription = description;
    this.IsDestructive = isDestructive;
    this.DiscardText = discardText;
    this.ActionText = actionText;
  }
}
