import { AbstractFilterFormController, type FieldViewName } from '@/eav/forms';
import { untitled } from './AbstractCustomFormInfoBanner';

interface Props {
  key: string;
  /** Of the button. */
  title: string;
  link: string;
  /** "openUrl" unless given. */
  action?: 'openUrl' | 'share';
  component?: FieldViewName;
}

/** A button among a card's fields that opens or shares one link. */
export class AbstractCustomFormLink extends AbstractFilterFormController<undefined> {
  readonly link: string;
  readonly buttonTitle: string;
  readonly action: NonNullable<Props['action']>;

  constructor({ key, title, link, action = 'openUrl', component = 'ButtonLinkCustomFormComponent' }: Props) {
    super(AbstractFilterFormController.getRandomConstructorProps(untitled(key)));
    this.Component = component;
    this.link = link;
    this.buttonTitle = title;
    this.action = action;
  }
}
