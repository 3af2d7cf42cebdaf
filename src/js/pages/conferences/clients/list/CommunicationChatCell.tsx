import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ImagePreset } from '@/base/avatar';
import { Text } from '@/base/text';
import { SupportedDiffTypesFile } from '@/components/media';
import { pictureLink } from '@/eav/model';
import { useComponentId } from '@/services/navigation';
import { toCommunicationsChatPage } from '@/services/signedIn';
import { Color, ColorTheme, Typography } from '@/theme';
import { ChatRow, UnreadBadge } from '../../list/ChatRow';
import type { CommunicationsChatModel, CommunicationsListChatService } from '../stores';

interface Props {
  model: CommunicationsChatModel;
  chatService: CommunicationsListChatService;
}

export const CommunicationChatCell = observer(function CommunicationChatCell({ model, chatService }: Props) {
  const componentId = useComponentId() ?? '';
  const { image } = model;
  const open = () => {
    const index = chatService.data.indexOf(model);
    void toCommunicationsChatPage({ componentId, passProps: { type: 'model', model, chatService, index } });
  };
  const picture = image && (
    <SupportedDiffTypesFile
      uri={pictureLink(image)}
      mime={image.mime}
      preset={ImagePreset.Avatar}
      resizeMode="cover"
      ContainerStyle={styles.picture}
    />
  );
  return (
    <ChatRow Left={picture} onPress={open}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {model.clientFio}
        </Text>
        <Text style={styles.time}>{model.lastMessageDateStr}</Text>
      </View>
      <Text numberOfLines={1} style={styles.goal}>
        {model.objectInfo}
      </Text>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.message}>
          {model.lastMessage}
        </Text>
        <UnreadBadge count={model.unreadMessageCount} />
      </View>
    </ChatRow>
  );
});

const styles = StyleSheet.create({
  picture: { width: 48, height: 48, borderRadius: 24, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { ...Typography.title.m, flex: 1, color: ColorTheme.BLACK },
  time: { ...Typography.label_light.l, flexShrink: 0, color: Color.text.secondary },
  goal: { ...Typography.paragraph.s, color: ColorTheme.BLUE_700 },
  message: { ...Typography.paragraph.s, flex: 1, color: Color.text.secondary },
});
