import { asFetchError, type FetchErrorRecord } from '@/services/network';
import { DialogService } from './DialogService';

const declined: FetchErrorRecord = { declined: true };

const askToRepeat = () =>
  new Promise<boolean>((answer) => {
    const refuse = () => answer(false);
    DialogService.showStandardDialog({
      label: 'Возможно, уже отправлено',
      description:
        'Связь прервалась, и ответа не было. Проверьте, не появилась ли запись, чтобы не создать её дважды. Отправить ещё раз?',
      discardText: 'Отправить',
      actionText: 'Не отправлять',
      onDiscard: () => answer(true),
      onAccept: refuse,
      onDismiss: refuse,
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
   * look first whether it may have arrived saves them the question, or shows them what it is about.
   */
  async send<Reply>(post: () => Promise<Reply>, mayHaveArrived = async () => true): Promise<Reply> {
    if (this.isUncertain && (await mayHaveArrived()) && !(await askToRepeat())) throw declined;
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
