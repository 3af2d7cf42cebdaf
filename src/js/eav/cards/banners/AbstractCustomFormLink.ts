import { AbstractFilterFormController, type FieldViewName, ownField } from '@/eav/forms';

interface Props {
  key: string;
  /** The button's text. */
  title: string;
  link: string;
  /** By default "openUrl". */
  action?: 'openUrl' | 'share';
  component?: FieldViewName;
}

/** A button among a card's fields that opens or shares one link. */
export class AbstractCustomFormLink extends AbstractFilterFormController<undefined> {
  readonly link: string;
  readonly buttonTitle: string;
  readonly action: NonNullable<Props['action']>;

  constructor({ key, title, link, action = 'openUrl', component = 'ButtonLinkCustomFormComponent' }: Props) {
    super(ownField(key, ''));
    this.Component = component;
    this.link = link;
    this.buttonTitle = title;
    this.action = action;
  }
}
