import { action, computed, makeObservable, observable } from 'mobx';
import { type CodeUpdateStatus, codeUpdates } from '@/platform/codeUpdates';
import { CrashAnalyticsService } from '@/services/analytics';
import { session } from '@/stores/mainUser';
import { startSession } from './startSession';

const DOMAIN = 'CodeUpdate';

const texts: Partial<Record<CodeUpdateStatus, string>> = {
  checkingForUpdate: 'Проверяем обновление...',
  downloadingPackage: 'Скачиваем обновление...',
  installingUpdate: 'Устанавливаем обновление...',
  unknownError: 'Ошибка при обновлении, запускаем рабочую версию...',
};

const report = (error: Error) => CrashAnalyticsService.reportError({ error, domain: DOMAIN });

/** The model of the preview: it updates the app's code and then starts the session. */
export class PreviewStore {
  status: CodeUpdateStatus = 'checkingForUpdate';
  /** How much of the update is loaded, from 0 to 1. */
  progress = 0;
  private started = false;
  private restarting?: Promise<boolean>;
  private readonly mine = session.current;

  constructor(
    private updates = codeUpdates,
    private start = startSession,
  ) {
    makeObservable(this, {
      status: observable,
      progress: observable,
      text: computed,
      handleStatus: action.bound,
      handleProgress: action.bound,
    });
  }

  get text() {
    return texts[this.status] ?? 'Загрузка...';
  }

  async run() {
    try {
      await this.updates.sync({ onStatus: this.handleStatus, onProgress: this.handleProgress });
      if (await this.restarting) return;
    } catch (failure) {
      report(failure as Error);
    }
    this.startOnce();
  }

  handleStatus(status: CodeUpdateStatus) {
    this.status = status;
    if (status === 'upToDate') this.startOnce();
    if (status === 'updateInstalled') this.restarting = this.updates.restart();
    if (status === 'unknownError') {
      report(new Error('UNKNOWN_ERROR'));
      this.startOnce();
    }
  }

  handleProgress({ receivedBytes, totalBytes }: { receivedBytes: number; totalBytes: number }) {
    this.progress = totalBytes > 0 ? receivedBytes / totalBytes : 0;
  }

  /** One update check may report several statuses after which the app can start. */
  private startOnce() {
    if (this.started) return;
    this.started = true;
    void this.start(() => this.mine === session.current);
  }
}
