interface JsonItemProps<T> {
  item: T;
  getTitle: (item: T) => string;
  getModalizeItem: (item: T) => { title: string; subTitle?: string };
}

/** One value of a field whose content only its configuration understands. */
export class JsonItem<T = unknown> {
  readonly data: T;
  readonly title: string;
  /** How the suggestion picker shows it. */
  readonly modalizeItem: { title: string; subTitle?: string };

  constructor(private readonly props: JsonItemProps<T>) {
    this.data = props.item;
    this.title = props.getTitle(props.item);
    this.modalizeItem = props.getModalizeItem(props.item);
  }

  get getEntityToCreate(): T {
    return this.data;
  }

  getClone(): JsonItem<T> {
    return new JsonItem(this.props);
  }
}
