import { action, makeObservable, observable } from 'mobx';
import { EavModel, type EavRecord } from '@/eav/model';
import { EavModelSearchNetworkLayer } from '@/eav/requests';
import { figureOf, getValueFromIntegerField, LatestLoad } from '../../widget';

export interface RatingEntry {
  title: string;
  value: number;
  old_value: number;
}

export type UserRating = ReturnType<typeof readUserRating>;

function readUserRating(record: EavRecord) {
  const user = new EavModel(record);
  const entry = (field: string, title: string): RatingEntry => ({
    title,
    value: figureOf(getValueFromIntegerField(user, field)),
    old_value: figureOf(getValueFromIntegerField(user, `${field}_old`)),
  });
  return {
    place_global: entry('place_global', 'По сети'),
    place_company: entry('place_company', 'По компании'),
    place_office: entry('place_office', 'По офису'),
    place_department: entry('place_department', 'По отделу'),
    score: { ...entry('score', ''), text: String(getValueFromIntegerField(user, 'score')) },
  };
}

/** The change of a score, such as "+1.50", "0.00" or "-2.25". */
export function scoreChange({ value, old_value }: RatingEntry) {
  const change = value - old_value;
  return `${change > 0 ? '+' : ''}${change.toFixed(2)}`;
}

/** The places and the score of the user, from the user's own record. */
export class RatingWidgetService {
  userRating: UserRating | undefined = undefined;
  private readonly load = new LatestLoad();

  constructor(private readonly searchService = new EavModelSearchNetworkLayer()) {
    makeObservable(this, { userRating: observable.ref, loadData: action });
  }

  get fetching() {
    return this.load.loading;
  }

  loadData(userId: number, quietly?: boolean) {
    return this.load.run(
      () => this.searchService.searchModelById('user', userId),
      ({ data }) => {
        this.userRating = readUserRating(data);
      },
      quietly,
    );
  }
}
