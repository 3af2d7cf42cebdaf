import { makeObservable, observable } from 'mobx';
import { type EAVInitApplicationData, EavModel, type EavRecord, Status } from '@/eav/model';
import { EavMarkerModel, StatusColorfulTagModel } from '@/eav/tags';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { dayjs, MomentFormats } from '@/utils/dates';
import { inZone } from '@/utils/zones';
import { EavListCellComponent } from './EavListCellComponent';

interface MainValue {
  text?: string;
  title?: string;
  code?: string;
  value?: unknown;
}

interface KnownStatuses {
  all: Status[];
  tags: Map<string, StatusColorfulTagModel>;
}

const known = new WeakMap<EAVInitApplicationData, KnownStatuses>();

/** Records with the same status share one tag, so a recycled cell need not draw it again. */
function tagOf(status: Status, initData: EAVInitApplicationData | null | undefined): StatusColorfulTagModel {
  if (!initData) return new StatusColorfulTagModel({ currentStatus: status });
  let statuses = known.get(initData);
  if (!statuses) {
    statuses = { all: initData.statuses.map((one) => new Status(one)), tags: new Map() };
    known.set(initData, statuses);
  }
  const key = `${status.id} ${status.title} ${status.color_id}`;
  const tag =
    statuses.tags.get(key) ?? new StatusColorfulTagModel({ currentStatus: status, statuses: statuses.all });
  statuses.tags.set(key, tag);
  return tag;
}

/** A record with title, tag and marker above its fields in a list. Applications derive their own. */
export class EavListCellModel extends EavModel {
  readonly component = EavListCellComponent;
  visibleTitle = 'Заголовок';
  visibleSubtitle: string | undefined = undefined;
  showStatus = false;
  statusTag: StatusColorfulTagModel | undefined = undefined;
  readonly visibleMarker: EavMarkerModel;

  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleMarker = new EavMarkerModel({ cardModel: this });
    makeObservable(this, { statusTag: observable.ref });
  }

  /** The record's status tag; a press shows the application's status timeline. */
  protected showStatusOf(initData: EAVInitApplicationData | null | undefined) {
    this.showStatus = true;
    this.statusTag = tagOf(this.status, initData);
  }

  /** The members of a field's first value; what they are depends on the field's type. */
  protected main(external_id: string): MainValue {
    return (this.getField(external_id)?.getMainValue<'json'>() ?? {}) as MainValue;
  }

  /** A field's date in the user's zone, as the card shows it; empty when there is none that can be read. */
  protected dateOf(external_id: string, format: string = MomentFormats.BEAUTIFUL_DATETIME): string {
    const { date } = (this.main(external_id).value ?? {}) as { date?: string };
    const time = date ? dayjs(date) : undefined;
    return time?.isValid() ? inZone(time, mainUserInfoStore.timezone).format(format) : '';
  }
}
