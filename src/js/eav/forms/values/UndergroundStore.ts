import { action, computed, makeObservable, observable } from 'mobx';
import type { Station } from '@/eav/model';
import { randomKey } from './randomKey';

interface UndergroundLine {
  title?: string;
  color?: string;
}

/** A metro station near an address, with the way to it. */
export interface IUnderground {
  id: number;
  value?: number;
  name: string;
  line?: UndergroundLine;
  color?: string;
  metroMinute?: number;
  metroMinuteOnWhat: string;
  isFoot: boolean;
  metroMain: boolean;
}

/** A station as the geocoder answers with it. */
export interface IGeocodeUnderground {
  id: number;
  name: string;
  line: { name: string; color: string };
  attributes: { metroMinute?: number; metroMinuteOnWhat: string; isFoot: boolean };
}

/** An address as the platform's geocoder answers with it; its stations may also come from a record. */
export interface IResultLocationByGeocode {
  coordinates: { lat: number; lng: number };
  geo_id: number | string;
  geo_type: string;
  has_metro: boolean;
  text: string;
  underground?: (IGeocodeUnderground | IUnderground)[];
}

const way = (isFoot: boolean) => (isFoot ? 'Пешком' : 'Транспорт');

export const convertStationToUnderground = ({
  station,
  min_to,
  is_foot,
  is_main,
}: Station): IUnderground => ({
  id: station.id,
  value: station.id,
  name: station.title,
  line: station.line,
  color: station.line?.color,
  metroMinute: min_to,
  metroMinuteOnWhat: way(is_foot),
  isFoot: is_foot,
  metroMain: is_main,
});

export const convertLocationGeocodeUndergroundToUnderground = ({
  id,
  name,
  line,
  attributes,
}: IGeocodeUnderground): IUnderground => ({
  id,
  value: id,
  name,
  line: { title: line.name, color: line.color },
  color: line.color,
  metroMinute: attributes.metroMinute,
  metroMinuteOnWhat: attributes.metroMinuteOnWhat,
  isFoot: attributes.isFoot,
  metroMain: false,
});

/** A station found by the metro search: nothing is known yet of the way to it. */
export const convertTSearchUndergroundToIUnderground = ({
  id,
  title,
  line,
}: {
  id: number;
  title: string;
  line: { title: string; color: string };
}): IUnderground => ({
  id,
  name: title,
  line: { title: line.title, color: line.color },
  metroMinute: 0,
  metroMinuteOnWhat: way(true),
  metroMain: false,
  isFoot: true,
});

type UndergroundInfo = Pick<IUnderground, 'id' | 'name' | 'line'> & Partial<IUnderground>;
type AdditionalInfo = Pick<IUnderground, 'metroMinute' | 'metroMinuteOnWhat' | 'metroMain' | 'isFoot'>;

/** One row of an address field: a station, or none yet, and the way to it. */
export class UndergroundStore {
  /** Unlike `key`, it stays the same when another station is chosen. */
  readonly rowId = randomKey(16);
  key: string;
  undergroundInfo: UndergroundInfo | null;
  additionalInfo: AdditionalInfo;

  constructor({ value }: { value?: IUnderground } = {}) {
    this.undergroundInfo = value ? { ...value } : null;
    this.additionalInfo = {
      metroMinute: value?.metroMinute,
      metroMinuteOnWhat: value?.metroMinuteOnWhat ?? way(true),
      metroMain: value?.metroMain ?? false,
      isFoot: value?.isFoot ?? true,
    };
    this.key = String(value?.id ?? (Math.random() + 1) * 100);
    makeObservable(this, {
      undergroundInfo: observable.ref,
      additionalInfo: observable.ref,
      metroMinute: computed,
      metroMinuteOnWhat: computed,
      isFoot: computed,
      metroMain: computed,
      setUnderground: action.bound,
      setUndergroundInfo: action.bound,
      setMetroMinute: action.bound,
      setMetroMinuteOnWhat: action.bound,
      setIsFoot: action.bound,
      setMetroMain: action.bound,
    });
  }

  /** The minutes as text, or an empty text if they are unknown. */
  get metroMinute(): string {
    return String(this.additionalInfo.metroMinute ?? '');
  }

  get metroMinuteOnWhat(): string {
    return this.additionalInfo.metroMinuteOnWhat;
  }

  get isFoot(): boolean {
    return this.additionalInfo.isFoot;
  }

  get metroMain(): boolean {
    return this.additionalInfo.metroMain;
  }

  checkRequiredSelected(): boolean {
    return this.undergroundInfo !== null && this.additionalInfo.metroMinute !== undefined;
  }

  setUnderground({ id, title, line }: { id: number; title: string; line?: UndergroundLine }) {
    this.undergroundInfo = { name: title, id, line };
  }

  setUndergroundInfo(info: UndergroundInfo | null) {
    this.undergroundInfo = info;
    if (info) this.key = String(info.id);
  }

  setMetroMinute(text: string) {
    const minutes = Number.parseInt(text, 10);
    this.change({ metroMinute: Number.isNaN(minutes) ? undefined : minutes });
  }

  setMetroMinuteOnWhat(metroMinuteOnWhat: string) {
    this.change({ metroMinuteOnWhat });
  }

  setIsFoot(isFoot: boolean) {
    this.change({ isFoot });
  }

  setMetroMain(metroMain: boolean) {
    this.change({ metroMain });
  }

  /** An independent row with the same station and way. */
  getClone(): UndergroundStore {
    const copy = new UndergroundStore();
    copy.key = this.key;
    copy.undergroundInfo = this.undergroundInfo;
    copy.additionalInfo = this.additionalInfo;
    return copy;
  }

  private change(info: Partial<AdditionalInfo>) {
    this.additionalInfo = { ...this.additionalInfo, ...info };
  }
}
