import { links } from '@/platform/links';
import { localNotifyService } from '@/services/toasts';

/** Opens the address of a link in a text. */
export const openLink = (address: string) =>
  links.open(address).catch(() => localNotifyService.showError('Не удалось открыть ссылку'));
