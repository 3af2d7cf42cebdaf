import { EavModel, type EavRecord, fieldText, pictureLink, terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { type PageRequest, searchBody } from '@/eav/requests';
import { api_endpoint, getSearchUrl } from '@/services/network';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { numberToPrettyStringFixed } from '@/utils/numbers';
import { PeriodOptionInfo } from './PeriodOptionInfo';
import { type RatedAgent, RatingSource, SCOPES, type Scope } from './RatingSource';

type Page = Pick<PageRequest, 'offset' | 'limit'>;

const AGENT_ROLE = 3;
const NO_POSITION = 'Без должности';
const NO_COMPANY = 'Без компании';

/** The user's unit in this scope. The id -1 matches no users. */
const structureOf = ({ unit }: Scope) => unit && { type: unit, id: mainUserInfoStore[unit]?.id ?? -1 };

/** Ranks agents by the places that the platform keeps on each user. */
export class AgentRatingWidgetService extends RatingSource<EavRecord> {
  readonly title = 'По баллам';
  readonly tabs = SCOPES;

  protected request(page: Page) {
    const structure = structureOf(this.scope);
    const sort_by = `place_${structure?.type ?? 'global'}`;
    const filters = [
      terms('roles', [{ type: 'role', id: AGENT_ROLE }]),
      terms('active', [true]),
      terms(sort_by, [SpecialItems.is_set.id]),
      ...(structure ? [terms(structure.type, [structure])] : []),
    ];
    const body = searchBody({ app: 'user', sort_by, sort_direction: 'asc' }, { filters, ...page });
    return { url: getSearchUrl('user'), method: 'POST', body };
  }

  protected read(record: EavRecord): RatedAgent {
    const user = new EavModel(record);
    const score = user.getField('score')?.getMainValue<'decimal'>()?.value;
    return {
      personId: user.id,
      fio: user.title,
      avatar: pictureLink(user.getField('photo')?.getMainValue<'image'>()),
      jobPosition: fieldText(user, 'position') || NO_POSITION,
      company: fieldText(user, 'company') || NO_COMPANY,
      score: numberToPrettyStringFixed(score, 2, 'Без цены'),
    };
  }
}

type Titled = { title?: string | null } | null;

interface RatingItem {
  structure: { id: number; avatar?: string | null; fio?: string | null; position?: Titled; company?: Titled };
  /** The agent's places, in the order of the periods that were asked for. */
  periods: { place?: number | string | null }[];
}

/** Ranks agents by turnover in a period, beside the place in the period before. */
export class AgentShaftRatingWidgetService extends RatingSource<RatingItem> {
  readonly title = 'По валу';
  readonly tabs = SCOPES.every(({ unit }) => !unit || mainUserInfoStore[unit]) ? SCOPES : [];
  private readonly periodOptionInfo = new PeriodOptionInfo(() => this.refresh());
  override readonly topBarButtons = [this.periodOptionInfo.topBarButton];

  protected request(page: Page) {
    const q = {
      structure: { type: 'users' },
      parent_structure: structureOf(this.scope),
      periods: this.periodOptionInfo.getCurrentPeriods(),
    };
    return { url: `${api_endpoint}/plugin/rating/search`, method: 'POST', body: { q, ...page } };
  }

  protected read({ structure, periods }: RatingItem): RatedAgent {
    const [place, old_place] = periods.map(
      (period) => Number.parseInt(String(period.place), 10) || undefined,
    );
    return {
      personId: structure.id,
      fio: structure.fio || 'Без имени',
      avatar: structure.avatar,
      jobPosition: structure.position?.title || NO_POSITION,
      company: structure.company?.title || NO_COMPANY,
      place,
      old_place,
    };
  }
}
