import type { IconName } from '@/base/icons';

export interface InfoBanner {
  label: string;
  description: string;
  iconName: IconName;
  backgroundColor: string;
  /** Empty for a banner without an action line. */
  actionLabel: string;
}

/** The texts and the look of a banner. */
export class AbstractInfoModel implements InfoBanner {
  readonly label: string;
  readonly description: string;
  readonly iconName: IconName;
  readonly backgroundColor: string;
  readonly actionLabel: string;

  constructor({ label, description, iconName, backgroundColor, actionLabel }: InfoBanner) {
    this.label = label;
    this.description = description;
    this.iconName = iconName;
    this.backgroundColor = backgroundColor;
    this.actionLabel = actionLabel;
  }
}
