import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { TopBar } from '@/base/topBar';
import { SwitchCellWithDescription } from '@/components/switch';
import { NotificationActivityId, RemoteNotificationService, switchedTopics } from '@/services/notifications';
import { ColorTheme } from '@/theme';

interface Topic {
  topic: NotificationActivityId;
  title: string;
  description: string;
  disabled?: boolean;
}

const TOPICS: readonly Topic[] = [
  {
    topic: NotificationActivityId.MESSAGE,
    title: 'Новые сообщения',
    description: 'Вы будете получать Push-уведомление каждый раз когда вам придет новое сообщение',
    disabled: true,
  },
  {
    topic: NotificationActivityId.MENTION,
    title: 'Упоминание в комментариях',
    description: 'Вы будете получать Push-уведомление каждый раз когда вас упомянут\nв комментарии через @',
    disabled: true,
  },
  {
    topic: NotificationActivityId.COMMENT,
    title: 'Новые комментарии',
    description: 'Вы будете получать Push-уведомление каждый раз когда кто-то оставит новый комментарий',
  },
  {
    topic: NotificationActivityId.UPDATE,
    title: 'Изменения в карточке',
    description:
      'Вы будете получать Push-уведомление каждый раз когда в карточке на которую вы подписаны произойдут изменения',
  },
  {
    topic: NotificationActivityId.UP_LIKE,
    title: 'Отметки «Мне нравится»',
    description:
      'Вы будете получать Push-уведомление когда кто-то отреагирует на ваш комментарий или карточку',
  },
];

/** Lets the user choose which kinds of push messages to get. */
export default function NotificationSettings() {
  return (
    <View style={styles.page}>
      <TopBar title="Push-уведомления" showBack withSeparator />
      <ScrollView>
        {TOPICS.map((item, index) => (
          <View key={item.topic}>
            {index > 0 && <View style={styles.line} />}
            <NotificationSettingAction {...item} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const NotificationSettingAction = observer(function NotificationSettingAction({ topic, ...item }: Topic) {
  const [saves, setSaves] = useState(0);
  const selected = switchedTopics()[topic] !== false;
  const toggle = async () => {
    setSaves((running) => running + 1);
    await RemoteNotificationService.setNotificationsSettings(topic, !selected);
    setSaves((running) => running - 1);
  };
  return <SwitchCellWithDescription {...item} selected={selected} loading={saves > 0} onToggle={toggle} />;
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  line: { height: 1, marginHorizontal: 16, backgroundColor: ColorTheme.BLACK_0_8 },
});
