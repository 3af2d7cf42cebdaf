import { action, makeObservable, observable } from 'mobx';
import type { InitData } from '@/eav/model';
import { BottomTabDotIndicatorService, EBottomTabId } from '@/services/navigation';
import { api_eav_endpoint, getApplicationInitUrl, NetworkService } from '@/services/network';
import { onSignOut } from '@/services/session';
import { ETaskFields, TASK_ALIAS } from './constants';
import { taskServiceConfig } from './taskServiceConfig';

export interface TaskStatistics {
  today: number;
  overdue: number;
  my_total: number;
}

const NO_TASKS: TaskStatistics = { today: 0, overdue: 0, my_total: 0 };

export class TaskStatisticsNl extends NetworkService {
  fetchStatistics(): Promise<{ data: TaskStatistics }> {
    return this.fetch<{ data: TaskStatistics }>({ url: `${api_eav_endpoint}/${TASK_ALIAS}/statistics` });
  }
}

/** The data of tasks for the whole app: their form, their states, and their number. */
export class TaskServiceInit extends NetworkService {
  readonly config = taskServiceConfig;
  readonly statisticsNL = new TaskStatisticsNl();
  /** The init data of tasks as the platform sends it; absent until the first reply. */
  initData: InitData | undefined = undefined;
  /** Ids of the options of the field "state". */
  statesByCode: ReadonlyMap<string, number> = new Map();
  statistics = NO_TASKS;
  /** The request for the init data of this session, while it runs. */
  private initDataDue?: Promise<void>;

  constructor() {
    super();
    makeObservable(this, {
      initData: observable.ref,
      statesByCode: observable.ref,
      statistics: observable.ref,
      setInitData: action,
      setTaskStatistics: action,
      clear: action,
    });
  }

  /** Loads everything again. After a failure the user is told, and the last data stay. */
  async init(): Promise<void> {
    await Promise.all([this.updateTaskStatistics(), this.loadInitData()]);
  }

  private loadInitData(): Promise<void> {
    const url = getApplicationInitUrl({ application: TASK_ALIAS });
    const due = this.fetch<{ data: InitData }>({ url })
      .then(({ data }) => this.setInitData(data))
      // Code that needs the form or the states requests them again.
      .catch(() => {})
      .finally(() => {
        if (this.initDataDue === due) this.initDataDue = undefined;
      });
    this.initDataDue = due;
    return due;
  }

  /** Retries an `init` that has failed. */
  initIfMissing() {
    if (this.statesByCode.size === 0 && !this.initDataDue) void this.init();
  }

  /**
   * Resolves when the request for the states has ended: a task opened at the start may be loaded earlier. It
   * waits for the request, not for the states, since after a sign-out these may belong to the next user.
   */
  async statesKnown(): Promise<void> {
    if (this.statesByCode.size === 0) await (this.initDataDue ?? this.loadInitData());
  }

  clear() {
    this.initData = undefined;
    this.initDataDue = undefined;
    this.statesByCode = new Map();
    this.statistics = NO_TASKS;
    this.status = 'isWaiting';
  }

  async updateTaskStatistics(): Promise<void> {
    try {
      const { data } = await this.statisticsNL.fetchStatistics();
      this.setTaskStatistics(data);
    } catch {
      // The badge keeps its numbers.
    }
  }

  setInitData(initData: InitData) {
    this.initData = initData;
    const fields = initData.templates?.[0]?.fields;
    const state = fields?.find(({ external_id }) => external_id === ETaskFields.state);
    if (!state) return;
    const options = state.config?.settings?.options ?? [];
    this.statesByCode = new Map(options.map(({ code, id }) => [code ?? '-1', Number(id ?? -1)]));
  }

  setTaskStatistics(statistics: TaskStatistics) {
    this.statistics = statistics;
    const { today, overdue, my_total } = statistics;
    BottomTabDotIndicatorService.setDotIndicator({
      tab: EBottomTabId.TASK,
      visible: true,
      badge: `${today} (${overdue}) / ${my_total}`,
    });
  }
}

export const taskServiceInit = new TaskServiceInit();
onSignOut('services', () => taskServiceInit.clear());
export const useInitTaskService = () => taskServiceInit;
