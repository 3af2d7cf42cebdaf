/** @jest-environment node */
import { stepsAt } from '@/services/session';
import { EavInitializeNetworkLayer, initializeDataStore } from '@/stores/initializeData';
import { session } from '@/stores/mainUser';
import { signedInPlatform } from '../../../../test/unit/platform';
import { until } from '../../../../test/unit/until';
import { NotificationActivityId, RemoteNotificationService } from './RemoteNotificationService';

test('a setting that was still being saved at a sign-out does not hold back those of the next person', async () => {
  const { control } = await signedInPlatform();
  initializeDataStore.setInitData((await new EavInitializeNetworkLayer().getInitializeData()).data);
  const saves = () => control.requests('/save-settings').length;
  const release = control.hold('/save-settings');
  const turnOff = (topic: NotificationActivityId) =>
    RemoteNotificationService.setNotificationsSettings(topic, false);
  void turnOff(NotificationActivityId.MESSAGE);
  await until(saves);
  for (const step of stepsAt('services') ?? []) await step();
  session.begin();
  release();
  await turnOff(NotificationActivityId.COMMENT);
  expect(saves()).toBe(2);
});
