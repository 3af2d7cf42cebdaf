import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/listItem';
import { useEavNavigation } from '@/eav/navigation';
import { ColorTheme } from '@/theme';
import type { CommunicationsChatModel } from '../stores';

/** The record that the client asks about. A press opens its card. */
export function ChatTopBar({ chat }: { chat: CommunicationsChatModel }) {
  const { toRouteCard } = useEavNavigation();
  const open = () => {
    const goal = chat.goal_value?.value;
    if (goal) void toRouteCard(goal.app.alias, goal.id);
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
