import { links } from '@/platform/links';
import { localNotifyService } from '@/services/toasts';

/** Follows a link of a text. */
export const openLink = (address: string) =>
  links.open(address).catch(() => localNotifyService.showError('Не удалось открыть ссылку'));
