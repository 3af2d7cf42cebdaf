import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { RelationListItemCell } from '@/eav/fields/relation';
import { useRelationRoute } from '@/eav/navigation';
import { Color, Typography } from '@/theme';
import type { CommunicationsChatModel } from '../stores';

/** Says that the call centre has closed the dialog, and with which result. */
export function ClosedDialogNotice({ chat }: { chat: CommunicationsChatModel }) {
  const { checkRelationItem, getType } = useRelationRoute();
  const controller = chat.result_card_controller;
  const item = controller?.store.selectedItems[0];
  return (
    <View style={styles.notice}>
      <Text style={styles.text}>Сотрудник Колл-центра завершил диалог</Text>
      {!!chat.result_action && <Text style={styles.text}>{chat.result_action}</Text>}
      {item && (
        <RelationListItemCell
          value={item}
          controller={controller}
          type={getType({ item, couldEdit: false })}
          style={styles.result}
          onPress={() => checkRelationItem({ item, onChange() {}, couldEdit: false })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { paddingVertical: 12, paddingHorizontal: 16, rowGap: 4 },
  text: { ...Typography.paragraph.s, textAlign: 'center', color: Color.text.secondary },
  result: { marginTop: 4 },
});
