import { links } from '@/platform/links';
import { localNotifyService } from '@/services/toasts';

export const openLink = (address: string) =>
  links.open(address).catch(() => localNotifyService.showError('Не удалось открыть ссылку'));
