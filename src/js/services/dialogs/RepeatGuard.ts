import { asFetchError, type FetchErrorRecord } from '@/services/network';
import { DialogService } from './DialogService';

/** Resolves when the person wants it sent again. `refusal` is what it means that they do not. */
const askToRepeat = (refusal: FetchErrorRecord['declined']) =>
  new Promise<void>((repeat, reject) => {
    const refuse = (declined: FetchErrorRecord['declined']) => () => reject({ declined });
    DialogService.showStandardDialog({
      label: 'Возможно, уже отправлено',
      description:
        'Связь прервалась, и ответа не было. Проверьте, не появилась ли запись, чтобы не создать её дважды. Отправить ещё раз?',
      discardText: 'Отправить',
      actionText: 'Не отправлять',
      onDiscard: repeat,
      onAccept: refuse(refusal),
      onDismiss: refuse('undecided'),
    });
  });

/**
 * Sends what would be made twice by sending it twice. One object belongs to one thing that is made: when its last try
 * went out and stayed without an answer, the next one asks the person first.
 */
export class RepeatGuard {
  private isUncertain = false;

  /**
   * Rejects like the request, and with a failure that has no words when the person chose not to repeat it. Whoever can
   * `look` first whether it may have arrived saves them the question, or shows them what it is about. Where that fails
   * it gives undefined: then nobody can say that it has arrived.
   */
  async send<Reply>(
    post: () => Promise<Reply>,
    look: () => Promise<boolean | undefined> = async () => true,
  ): Promise<Reply> {
    const mayHaveArrived = this.isUncertain && (await look());
    if (mayHaveArrived !== false) await askToRepeat(mayHaveArrived ? 'arrived' : 'undecided');
    try {
      const reply = await post();
      this.isUncertain = false;
      return reply;
    } catch (failure) {
      this.isUncertain = Boolean(asFetchError(failure).unanswered);
      throw failure;
    }
  }
}
