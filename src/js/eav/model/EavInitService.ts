import { getApplicationInitUrl, NetworkService } from '@/services/network';
import { readInitData } from './read';
import type { InitData } from './types';

/** Asks an application for its templates, statuses and saved list settings. */
export class EavInitService<T = InitData> extends NetworkService {
  constructor(
    readonly alias: string,
    readonly parseInitData: (data: InitData) => T = (data) => data as T,
  ) {
    super();
  }

  async fetchEavInit(): Promise<T> {
    const reply = await this.fetch<{ data: InitData }>({
      url: getApplicationInitUrl({ application: this.alias }),
    });
    return this.parseInitData(readInitData(reply.data));
  }
}
