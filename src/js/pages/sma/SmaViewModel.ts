import type { SmaView } from '@/configs/sma';
import { readEach } from '@/services/answers';
import { User, type UserRecord } from '@/stores/user';
import { LaravelDate } from '@/utils/dates';

const TYPE_USER = 'user';

interface Viewer {
  title: string;
  subTitle?: string;
  avatar?: string;
}

/** One visit to a selection's page. */
export class SmaViewModel {
  /** The id of a colleague. Guests have none, and no card. */
  readonly user_id: number | undefined;
  readonly user: Viewer;
  readonly updated_at: LaravelDate | undefined;
  readonly device: SmaView['device'];

  constructor({ data: { user, updated_at, device } }: { data: SmaView }) {
    const record = user?.data ?? {};
    this.user_id = (user?.type === TYPE_USER && record.id) || undefined;
    this.user = this.couldNavigate ? SmaViewModel.fromUser(record) : SmaViewModel.fromGuest(record);
    this.updated_at = updated_at ? new LaravelDate(updated_at) : undefined;
    this.device = device;
  }

  static fromUser(record: UserRecord): Viewer {
    const user = new User(record);
    return {
      title: user.fullName ?? 'Без имени',
      subTitle: user.mainRole(),
      avatar: user.avatar ?? undefined,
    };
  }

  static fromGuest({ id }: Pick<UserRecord, 'id'>): Viewer {
    return { title: 'Гость', subTitle: id?.toString() };
  }

  get couldNavigate() {
    return this.user_id !== undefined;
  }
}

export class SmaViewListModel {
  readonly views: SmaViewModel[];

  constructor(views: SmaView[] | undefined) {
    this.views = readEach('A view of a selection', views, (data) => new SmaViewModel({ data }));
  }
}
