import { clipboard } from '@/platform/clipboard';
import { localNotifyService } from '@/services/toasts';

export class ClipboardService {
  static async setClipboard({ str }: { str: string }): Promise<void> {
    try {
      await clipboard.write(str);
      void localNotifyService.showSuccess('Текст скопирован!');
    } catch {
      void localNotifyService.showWarning('Не удалось скопировать текст');
    }
  }

  static getClipboardString(): Promise<string> {
    return clipboard.read();
  }
}
