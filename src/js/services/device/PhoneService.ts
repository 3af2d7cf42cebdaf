import { links } from '@/platform/links';
import { AnalyticsService, E_ACTION_EVENTS } from '@/services/analytics';
import { toActionSheetModalize } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { ClipboardService } from './ClipboardService';
import { type ActionPhone, EActionsPhone, phoneActions } from './phoneActions';

/** The number as the record holds it; a record may hold none. */
type Phone = string | null | undefined;

interface PhoneAction {
  key: ActionPhone;
  phone: Phone;
  /** The application on whose page the action was offered, for analytics. */
  alias?: string;
}

interface OfferedActions extends Omit<PhoneAction, 'key'> {
  enabledActions?: readonly ActionPhone[];
}

/** Escapes a record's phone for an address. The plus sign stays, since the messengers expect it. */
const inLink = (phone: string) =>
  encodeURIComponent(PhoneService._removeSpaces(phone)).replaceAll('%2B', '+');

/** What can be done with a phone number. */
export class PhoneService {
  static callPhone(phone: Phone): Promise<void> {
    return PhoneService.openFor(phone, (number) => `tel:${number}`);
  }

  static openWhatsapp(phone: Phone): Promise<void> {
    return PhoneService.openFor(phone, (number) => `https://api.whatsapp.com/send?phone=${inLink(number)}`);
  }

  static openViber(phone: Phone): Promise<void> {
    return PhoneService.openFor(
      phone,
      (number) => `viber://chat?number=${inLink(number).replace('+', '%2B')}`,
    );
  }

  static openTelegram(phone: Phone): Promise<void> {
    return PhoneService.openFor(phone, (number) => `https://t.me/${inLink(number)}`);
  }

  static async copyPhone(phone: Phone): Promise<void> {
    if (!phone) return PhoneService.warnWithoutPhone();
    await ClipboardService.setClipboard({ str: PhoneService._removeSpaces(phone) });
  }

  static showActions({ phone, alias, enabledActions = Object.values(EActionsPhone) }: OfferedActions) {
    return toActionSheetModalize<ActionPhone>({
      sections: phoneActions.map(({ key, data }) => ({
        key,
        data: data.filter((item) => enabledActions.includes(item.key)),
      })),
      onKeySelected: (key) => void PhoneService.openPhoneNumber({ key, phone, alias }),
    });
  }

  static async openPhoneNumber({ key, phone, alias }: PhoneAction): Promise<void> {
    if (!phone) return PhoneService.warnWithoutPhone();
    const log = (action: keyof typeof E_ACTION_EVENTS, relation_alias?: string) =>
      AnalyticsService.logActionEvent({
        action: E_ACTION_EVENTS[action],
        route_alias: alias,
        relation_alias,
      });
    switch (key) {
      case 'CALL':
        // Three reports count calls, each by its own event.
        log('call', 'client');
        log('call');
        AnalyticsService.logEvent('call');
        return PhoneService.callPhone(phone);
      case 'COPY':
        log('copy_phone', 'client');
        return PhoneService.copyPhone(phone);
      case 'WHATSAPP':
        log('whatsapp', 'client');
        return PhoneService.openWhatsapp(phone);
      case 'VIBER':
        log('viber', 'client');
        return PhoneService.openViber(phone);
      case 'TELEGRAM':
        log('telegram', 'client');
        return PhoneService.openTelegram(phone);
      default:
        return PhoneService.warnWithoutPhone();
    }
  }

  static async _linkingOpenUrl(url: string): Promise<void> {
    try {
      await links.open(PhoneService._removeSpaces(url));
    } catch {
      void localNotifyService.showWarning('Не удалось открыть');
    }
  }

  static _removeSpaces(text: string): string {
    return text.replace(/\s/g, '');
  }

  private static async openFor(phone: Phone, link: (phone: string) => string): Promise<void> {
    if (!phone) return PhoneService.warnWithoutPhone();
    await PhoneService._linkingOpenUrl(link(phone));
  }

  private static warnWithoutPhone() {
    void localNotifyService.showWarning('Нет телефона');
  }
}
