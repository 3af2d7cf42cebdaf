import { idsOfUploaded } from '@/components/attachments';
import { refusalText, tellFailure } from '@/services/network';
import { type MyConference, type ObservableMessage, sendMessage } from '../stores';

/** Sends a message once its files are uploaded: one attempt, even if its chat has been closed. */
export async function deliver(message: ObservableMessage, conference: MyConference) {
  const { text, attachments } = message;
  try {
    const file_ids = await idsOfUploaded(attachments);
    const record = await sendMessage({ conferenceId: conference.id, message: text, file_ids });
    conference.confirmMessage(message, record);
  } catch (failure) {
    message.setHasError();
    if (!conference.dropCopied(message))
      tellFailure(failure, refusalText(failure, 'Не удалось отправить сообщение'));
  }
}
