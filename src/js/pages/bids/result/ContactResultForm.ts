import { action, makeObservable, observable } from 'mobx';
import { TIME_LENGTH } from '@/components/calendar';
import { MIN_RESULT_LENGTH } from '@/components/contactResult';
import { BID_ALIAS, ContactResult, type NewContactResult } from '@/configs/bid';
import { AnalyticsService, E_ACTION_EVENTS } from '@/services/analytics';
import { asFetchError, tellFailure } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { MomentFormats } from '@/utils/dates';
import type { TimeStore } from '@/utils/time';
import { inZone } from '@/utils/zones';

type Input = 'date' | 'time' | 'text';

const firstOf = (messages: unknown) => String([messages].flat()[0]);

function successText(date: string) {
  const next = inZone(date, mainUserInfoStore.timezone);
  const when = `${next.format(MomentFormats.DATE_DOTS)} в ${next.format(MomentFormats.TIME)}`;
  return `Результат добавлен. Следующая дата контакта ${when}`;
}

/** The result of a contact, and the date of the next one. */
export class ContactResultForm {
  date: TimeStore | undefined = undefined;
  time = '';
  text = '';
  errors: Record<Input, boolean> = { date: false, time: false, text: false };
  /** Stays true after a success, since the closing screen can still be pressed. */
  sending = false;

  constructor() {
    makeObservable<this, 'setSending'>(this, {
      date: observable.ref,
      time: observable,
      text: observable,
      errors: observable,
      sending: observable,
      setDate: action.bound,
      setTime: action.bound,
      setText: action.bound,
      setError: action,
      setSending: action,
    });
  }

  setDate(date: TimeStore | undefined) {
    this.date = date;
  }

  setTime(time: string) {
    this.time = time;
  }

  setText(text: string) {
    this.text = text;
  }

  setError(input: Input, isWrong: boolean) {
    this.errors[input] = isWrong;
  }

  /** Returns the accepted result. Undefined if an input shows an error, or the user was told of a failure. */
  async apply(send: (result: NewContactResult) => Promise<unknown>): Promise<ContactResult | undefined> {
    const result = this.sending ? undefined : this.check();
    if (!result) return undefined;
    this.setSending(true);
    try {
      await send(result);
    } catch (failure) {
      this.setSending(false);
      this.showFailure(failure);
      return undefined;
    }
    void localNotifyService.showSuccess(successText(result.date));
    AnalyticsService.logActionEvent({ action: E_ACTION_EVENTS.add_result, route_alias: BID_ALIAS });
    return ContactResult.fromTextAndTime({ text: result.text, time: result.date });
  }

  private check(): NewContactResult | undefined {
    const { time, text } = this;
    // The typed time was set in the phone's zone, but is meant in the user's zone.
    const date = this.date?.localTimeWithOffset;
    const hasTime = time.length === TIME_LENGTH;
    const hasText = text.length >= MIN_RESULT_LENGTH;
    if (!date) this.setError('date', true);
    if (!hasTime) this.setError('time', true);
    if (!hasText) this.setError('text', true);
    return date && hasTime && hasText ? { date, text } : undefined;
  }

  private showFailure(failure: unknown) {
    const refusal = asFetchError(failure).attribute_json;
    if (!refusal) return tellFailure(failure);
    const errors = refusal.errors ?? {};
    if (errors.result_last_contact) {
      this.setError('text', true);
      void localNotifyService.showError(`Результат контактов: ${firstOf(errors.result_last_contact)}`);
    } else if (errors.date_next_contact) {
      this.setError('date', true);
      void localNotifyService.showError(firstOf(errors.date_next_contact));
    } else void localNotifyService.showError(`Неизвестная ошибка: ${JSON.stringify(errors)}`);
  }

  private setSending(sending: boolean) {
    this.sending = sending;
  }
}
