import { TASK_ALIAS, taskServiceInit } from '@/configs/task';
import { EavModel } from '@/eav/model';
import { chats } from '@/eav/navigation';
import { EavCardDataNetworkLayer } from '@/eav/requests';
import {
  communicationsListChatService,
  conferenceListService,
  metaCommunicationsListChatService,
} from '@/pages/conferences';
import { mainNotificationService, receiveForegroundMessage } from '@/pages/notifications';
import { appState } from '@/platform/appState';
import { getItemDataUrl, onRecordChange } from '@/services/network';
import { onSignOut } from '@/services/session';
import { appMainBottomTabsService, foregroundPushes, recordWebPages, tabServices } from '@/services/signedIn';

onSignOut('services', () => appMainBottomTabsService.clear());

// Only lists that are already loaded are updated, and only during a session.
appState.onReturn(() => {
  void conferenceListService.catchUp();
  void communicationsListChatService.catchUp();
  void mainNotificationService.networkService.loader.renew();
  void taskServiceInit.updateTaskStatistics();
});

// The number on the tab of tasks also counts those that were created or changed on other screens.
onRecordChange(({ url }) => {
  if (url.startsWith(getItemDataUrl({ application: TASK_ALIAS, id: '' })))
    void taskServiceInit.updateTaskStatistics();
});

/** Fills the other ports. They are needed only after sign-in, so they are loaded with the configurations. */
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
