import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { PagesFooter } from '@/components/failure';
import { useNearEnd } from '@/components/scroll';
import { Color, ColorTheme, GlobalStyles, Typography } from '@/theme';
import type { MessageHistoryInputs } from '../openers';
import { MessageHistory, type Version } from './MessageHistory';
import { StringDiffService } from './StringDiffService';

/** Shows the changes of each edit of a message. */
export default observer(function MessageHistoryDiff({ messageId, lastMessage }: MessageHistoryInputs) {
  const [history] = useState(() => new MessageHistory({ messageId, lastMessage }));
  useEffect(
    () => reaction(() => lastMessage.message.text, history.loader.refresh, { fireImmediately: true }),
    [history, lastMessage],
  );
  const { versions, pagination, loader } = history;
  const nearEnd = useNearEnd(loader.nextPage);
  return (
    <View style={styles.page}>
      <TopBar title="История изменений" showBack />
      <FlatList
        data={versions}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <ChatMessageHistoryCell item={item} olderText={versions[index + 1]?.text ?? ''} />
        )}
        {...nearEnd}
        scrollEventThrottle={16}
        ListFooterComponent={
          <PagesFooter loading={pagination.loading} failed={loader.hasFailed} onRetry={loader.retry} />
        }
      />
    </View>
  );
});

const ChatMessageHistoryCell = memo(function ChatMessageHistoryCell(props: {
  item: Version;
  olderText: string;
}) {
  const { text, created_at } = props.item;
  const { diff } = StringDiffService.getDiff(props.olderText, text);
  return (
    <View style={[styles.cell, GlobalStyles.FormSeparator]}>
      <Text style={styles.date}>{created_at.format('DATETIME')}</Text>
      <Text style={GlobalStyles.FieldText}>
        {diff.map(({ value, status }, index) => (
          <Text key={index} testID={`diff_${status}`} style={status !== 'default' && styles[status]}>
            {value}
          </Text>
        ))}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  cell: { paddingVertical: 12, paddingHorizontal: 16, rowGap: 4 },
  date: { ...Typography.label_light.l, color: Color.text.secondary },
  added: { backgroundColor: ColorTheme.Green_0_16 },
  removed: { backgroundColor: ColorTheme.Red_0_16, textDecorationLine: 'line-through' },
});
