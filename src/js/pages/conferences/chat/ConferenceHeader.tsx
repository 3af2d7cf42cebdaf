import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import type { ScreenProps } from '@/services/navigation';
import { toActionSheetModalize, toTextInputValuesModalize } from '@/services/sheets';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { ConferenceAvatar } from '../ConferenceAvatar';
import { participantsText, renameGroup } from '../groups/members';
import {
  type ConferenceInputs,
  toAddingNewUserToConferenceProps,
  toConferenceParticipantController,
} from '../openers';
import { EConferenceAction } from '../stores';

type Props = ScreenProps & ConferenceInputs;

const actions: Record<EConferenceAction, (props: Props) => unknown> = {
  [EConferenceAction.ADD_PERSON]: ({ componentId, conference }) =>
    toAddingNewUserToConferenceProps({ componentId, passProps: { conference } }),
  [EConferenceAction.CONTROL_PARTICIPANTS]: ({ componentId, conference }) =>
    toConferenceParticipantController({ componentId, passProps: { conference } }),
  [EConferenceAction.CHANGE_GROUP_NAME]: ({ conference }) =>
    toTextInputValuesModalize({
      title: { text: 'Название' },
      placeholder: 'Введите тему конференции',
      required: true,
      initValues: [conference.unsavedSubject ?? conference.subject],
      onApplyText: ([subject = 'Конференция']) => void renameGroup(conference, subject),
    }),
};

export const ConferenceHeader = observer(function ConferenceHeader(props: Props) {
  const sections = props.conference.getConferenceActions();
  const rightButtons = sections && [
    {
      Icon: { name: 'MoreVertical', props: { width: 24, height: 24 } } as const,
      onPress: () => void toActionSheetModalize({ sections, onKeySelected: (key) => actions[key](props) }),
    },
  ];
  return (
    <TopBar
      showBack
      title={<Title conference={props.conference} />}
      rightButtons={rightButtons}
      contentStyle={styles.bar}
    />
  );
});

const Title = observer(function Title({ conference }: ConferenceInputs) {
  const content = (
    <>
      <ConferenceAvatar conference={conference} size={36} />
      <View style={styles.texts}>
        <Text {...screenHeading} numberOfLines={1} style={styles.title}>
          {conference.title}
        </Text>
        {conference.isGroupConference && (
          <Text style={styles.subtitle}>{participantsText(conference.members.length)}</Text>
        )}
      </View>
    </>
  );
  if (conference.isGroupConference) return <View style={styles.block}>{content}</View>;
  return (
    <Pressable role="button" style={styles.block} onPress={() => conference.onHeaderPressed()}>
      {content}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  bar: { paddingTop: 4, paddingBottom: 4 },
  block: { flexDirection: 'row', alignItems: 'center', columnGap: 8, minHeight: 44 },
  texts: { flex: 1 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['16_20'], color: ColorTheme.BLACK },
  subtitle: { ...Typography.label_light.l, color: Color.text.secondary },
});
