import { taskServiceInit } from '@/configs/task';
import { EavModel } from '@/eav/model';
import { EavCardDataNetworkLayer } from '@/eav/requests';
import {
  communicationsListChatService,
  conferenceListService,
  metaCommunicationsListChatService,
} from '@/pages/conferences';
import { mainNotificationService } from '@/pages/notifications';
import { recordWebPages, tabServices } from '@/services/signedIn';

/** Comes with the desktop and not at start-up: the sign-in form needs none of this. */
export function fillSignedInPorts() {
  tabServices.fill({
    conferenceService: conferenceListService,
    communicationsService: communicationsListChatService,
    metaCommunicationsService: metaCommunicationsListChatService,
    taskService: taskServiceInit,
    notificationService: mainNotificationService,
  });
  recordWebPages.fill({
    async getAddress(record) {
      const { data } = await new EavCardDataNetworkLayer().fetchModel(record);
      return EavModel.getUrlToModelInWeb({ model: new EavModel(data) });
    },
  });
}
