/** The identity of a card that was reported; an application's alias never holds a "$". */
export class ViolateContentItem {
  constructor(
    readonly alias: string,
    readonly id: number,
  ) {}

  get key() {
    return `${this.alias}$${this.id}`;
  }

  static fromModel({ application, id }: { application: { alias: string }; id: number }) {
    return new ViolateContentItem(application.alias, id);
  }

  static fromReportModel({ modelId, alias }: { modelId: number; alias: string }) {
    return new ViolateContentItem(alias, modelId);
  }

  static toStringDb(item: ViolateContentItem) {
    return item.key;
  }

  static fromStringDB(text: string) {
    const [alias = '', id = ''] = text.split('$');
    return new ViolateContentItem(alias, Number.parseInt(id, 10));
  }
}
