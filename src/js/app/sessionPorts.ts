import { taskServiceInit } from '@/configs/task';
import { EavModel } from '@/eav/model';
import { chats } from '@/eav/navigation';
import { EavCardDataNetworkLayer } from '@/eav/requests';
import {
  communicationsListChatService,
  conferenceListService,
  metaCommunicationsListChatService,
} from '@/pages/conferences';
import { mainNotificationService, receiveForegroundMessage } from '@/pages/notifications';
import { onSignOut } from '@/services/session';
import { appMainBottomTabsService, foregroundPushes, recordWebPages, tabServices } from '@/services/signedIn';

onSignOut('services', () => appMainBottomTabsService.clear());

/** The rest of the ports: what only a signed-in user needs comes with the configurations. */
tabServices.fill({
  conferenceService: conferenceListService,
  communicationsService: communicationsListChatService,
  metaCommunicationsService: metaCommunicationsListChatService,
  taskService: taskServiceInit,
  notificationService: mainNotificationService,
});

chats.fill(conferenceListService);

foregroundPushes.fill({ receive: receiveForegroundMessage });

recordWebPages.fill({
  async getAddress(record) {
    const { data } = await new EavCardDataNetworkLayer().fetchModel({ ...record, id: Number(record.id) });
    return EavModel.getUrlToModelInWeb({ model: new EavModel(data) });
  },
});
