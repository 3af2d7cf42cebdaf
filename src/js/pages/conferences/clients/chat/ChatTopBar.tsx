import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/listItem';
import { useEavNavigation } from '@/eav/navigation';
import { AppRoutesDictionary } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import type { CommunicationsChatModel } from '../stores';

/** What the client asks about; a press opens its card. */
export function ChatTopBar({ chat }: { chat: CommunicationsChatModel }) {
  const { toCardDetail } = useEavNavigation();
  const open = () => {
    const goal = chat.goal_value?.value;
    const route = goal && AppRoutesDictionary.get(goal.app.alias);
    if (!route) return;
    toCardDetail({
      componentName: route.cardDetail?.componentName ?? '',
      passProps: { cardProps: { card: { id: goal.id }, applicationInfo: route.applicationInfo } },
    });
  };
  return (
    <ListItem
      title={{ text: chat.objectInfo }}
      subTitle={{ text: chat.addressText }}
      right={{
        type: 'icon',
        iconProps: { name: 'RightCircle', Stroke: ColorTheme.DARK_GREY, style: styles.icon },
      }}
      style={styles.row}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  row: { borderRadius: 0, borderBottomWidth: 1, borderBottomColor: ColorTheme.BLACK_0_8 },
  icon: { marginLeft: 8, marginRight: 0 },
});
