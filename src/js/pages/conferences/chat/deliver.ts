import { idsOfUploaded } from '@/components/attachments';
import { tellFailure } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { type MyConference, type ObservableMessage, sendMessage } from '../stores';

/** Sends a message once its files are uploaded: one attempt, even if its chat has been closed. */
export async function deliver(message: ObservableMessage, conference: MyConference) {
  const { text, attachments } = message;
  try {
    const file_ids = await idsOfUploaded(attachments);
    if (file_ids.length < attachments.length) void localNotifyService.showError('Ошибка загрузки файлов');
    const record = await sendMessage({ conferenceId: conference.id, message: text, file_ids });
    conference.confirmMessage(message, record);
  } catch (failure) {
    message.setHasError();
    tellFailure(failure, 'Не удалось отправить сообщение');
  }
}
