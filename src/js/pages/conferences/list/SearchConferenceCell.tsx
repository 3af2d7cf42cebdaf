import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Avatar } from '@/base/avatar';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { Color, ColorTheme, Typography } from '@/theme';
import type { ConferenceListService, MyConference } from '../stores';
import { ChatRow } from './ChatRow';

interface Props {
  item: MyConference;
  conferencesService: ConferenceListService;
  onConferencesPressed(conference: MyConference): void;
}

export const SearchConferenceCell = observer(function SearchConferenceCell(props: Props) {
  const { item, conferencesService, onConferencesPressed } = props;
  // The id of a found person is that of a user. Another conference may have the same id.
  const open = () =>
    onConferencesPressed(item.isCreated ? conferencesService.addConferenceFromSearch(item) : item);
  const picture = item.isGroupConference ? (
    <SvgIcon name="Group" width={32} height={32} Stroke={Color.text.secondary} />
  ) : (
    <Avatar size={32} url={item.avatarUrl} online={false} />
  );
  return (
    <ChatRow Left={picture} onPress={open}>
      <Text numberOfLines={1} style={styles.title}>
        {item.title}
      </Text>
    </ChatRow>
  );
});

const styles = StyleSheet.create({
  title: { ...Typography.paragraph.m, marginVertical: 4, color: ColorTheme.BLACK },
});
