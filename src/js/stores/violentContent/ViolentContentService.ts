import { action, computed, makeObservable, observable } from 'mobx';
import { MmkvStorageService } from '@/platform/keyValue';
import { type Complaint, ModelComplaintNetworkService } from './ModelComplaintNetworkService';
import { ViolateContentItem } from './ViolateContentItem';

/** What happens to reported content. The mode is stored as its number. */
export enum EViolentStrictMode {
  /** The content of a reported card is hidden. */
  strict,
  /** The content of a reported card is shown as usual. */
  soft,
}

const MODE_KEY = 'VIOLENT_STRICT_MODE_KEY';

/** The device's memory of the cards reported as unwanted content, and whether their content is hidden. */
export class ViolentContentService {
  violentStrictMode = EViolentStrictMode.soft;
  readonly violentKeysMap = observable.map<string, ViolateContentItem>([], { deep: false });
  private readonly violentContentItemsLocalStore = new MmkvStorageService<ViolateContentItem>({
    storageName: 'VIOLENT_CONTENT_SERVICE_NAME',
    stringifier: ViolateContentItem.toStringDb,
    parser: ViolateContentItem.fromStringDB,
  });
  private readonly violentModeLocalStore = new MmkvStorageService<{ mode: EViolentStrictMode }>({
    storageName: 'VIOLENT_CONTENT_APP_SETTINGS',
  });

  constructor(private networkService = new ModelComplaintNetworkService()) {
    makeObservable(this, {
      violentStrictMode: observable,
      isShownViolentContent: computed,
      setStrictMode: action,
      setValues: action,
      addValue: action,
      deleteValue: action,
    });
    this.init();
  }

  init() {
    this.setStrictMode(this.violentModeLocalStore.get(MODE_KEY)?.mode ?? EViolentStrictMode.soft);
    this.setValues(this.violentContentItemsLocalStore.values());
  }

  get isShownViolentContent() {
    return this.violentStrictMode !== EViolentStrictMode.strict;
  }

  checkIncompatibleFN(item: ViolateContentItem | null | undefined): boolean {
    return item ? this.violentKeysMap.has(item.key) : false;
  }

  setStrictMode(mode: EViolentStrictMode) {
    this.violentStrictMode = mode;
    this.violentModeLocalStore.set(MODE_KEY, { mode });
  }

  toggleStrictMode() {
    this.setStrictMode(this.isShownViolentContent ? EViolentStrictMode.strict : EViolentStrictMode.soft);
  }

  /** The card is remembered once the platform has taken the complaint. */
  async reportModel(complaint: Complaint): Promise<unknown> {
    const reply = await this.networkService.reportModel(complaint);
    this.addValue(ViolateContentItem.fromReportModel(complaint.model));
    return reply;
  }

  /** Concerns this device alone: the complaint itself stays with the platform. */
  unReportModel(model: Complaint['model']) {
    this.deleteValue(ViolateContentItem.fromReportModel(model));
  }

  setValues(items: readonly ViolateContentItem[]) {
    this.violentKeysMap.replace(items.map((item) => [item.key, item]));
  }

  addValue(item: ViolateContentItem) {
    this.violentKeysMap.set(item.key, item);
    this.violentContentItemsLocalStore.set(item.key, item);
  }

  deleteValue({ key }: ViolateContentItem) {
    this.violentKeysMap.delete(key);
    this.violentContentItemsLocalStore.delete(key);
  }

  /** Does nothing: the device remembers the reported cards for all its users. */
  clear() {}
}

export const violentContentService = new ViolentContentService();

const reportModel = (complaint: Complaint) => violentContentService.reportModel(complaint);

/** What a screen needs to send a complaint. */
export const useModelContentComplaint = () => ({ reportModel });
