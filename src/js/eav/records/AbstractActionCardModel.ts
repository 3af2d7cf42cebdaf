import { action, makeObservable, observable } from 'mobx';
import type { IconName } from '@/base/icons';
import type { FilterEntry } from '@/eav/model';
import { AppRoutesDictionary } from '@/services/navigation';

/** The filter with which a list opens, and from which its filter screen shows what is chosen. */
export interface ListFilter {
  value: FilterEntry[];
  view_state: Record<string, { value: unknown[]; invert: boolean }>;
}

export interface ActionCardProps {
  /** By default the application's own title. */
  title?: string;
  alias: string;
  iconName: IconName;
  count?: number;
  createConfig: { relation_alias: string };
  listFilter: ListFilter;
}

/** A tile of a card that leads to the record's related records in another application. */
export class AbstractActionCardModel {
  readonly title: string;
  readonly alias: string;
  readonly iconName: IconName;
  /** How many related records there are. */
  count: number | undefined;
  /** The field of a new record that is to refer to the card's record. */
  readonly createConfig: ActionCardProps['createConfig'];
  readonly listFilter: ListFilter;

  constructor({ title, alias, iconName, count, createConfig, listFilter }: ActionCardProps) {
    this.title = title || AppRoutesDictionary.get(alias)?.applicationInfo.title || '';
    this.alias = alias;
    this.iconName = iconName;
    this.count = count;
    this.createConfig = createConfig;
    this.listFilter = listFilter;
    makeObservable(this, { count: observable, setCount: action });
  }

  setCount(count: number) {
    this.count = count;
  }
}
