import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Avatar } from '@/base/avatar';
import { ColorTheme } from '@/theme';
import type { MyConference } from './stores';

interface Props {
  conference: MyConference;
  size: number;
}

export const ConferenceAvatar = observer(function ConferenceAvatar({ conference, size }: Props) {
  return (
    <Avatar
      size={size}
      url={conference.avatarUrl}
      title={conference.avatarTitle ?? 'СЧ'}
      titleContainerStyle={{ backgroundColor: conference.avatarColor }}
      titleStyle={[styles.initials, { fontSize: Math.round(size * 0.36) }]}
      online={conference.isGroupConference ? undefined : false}
    />
  );
});

// White letters would be unreadable on the yellow background.
const styles = StyleSheet.create({ initials: { color: ColorTheme.BLACK, textTransform: 'uppercase' } });
