import { when } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import { navigationEvents } from '@/platform/navigation';
import { NavigationService, useComponentId } from '@/services/navigation';
import { tellFailure } from '@/services/network';
import { ApplicationRouteNavigationService, type CommunicationInputs } from '@/services/signedIn';
import { type CommunicationsChatModel, type CommunicationsListChatService, fetchChat } from '../stores';
import { CommunicationChatPageModel } from './CommunicationChatPageModel';

export type ChatInputs = CommunicationInputs<CommunicationsChatModel, CommunicationsListChatService>;

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    CommunicationChatPage: ChatInputs;
  }
}

/** Keeps a chat open until the screen closes. If the screen has only its id, the chat is loaded first. */
export function useOpenedChat(inputs: ChatInputs) {
  const { chatService } = inputs;
  const id = inputs.type === 'id' ? inputs.id : undefined;
  const [chat, setChat] = useState(inputs.type === 'model' ? inputs.model : undefined);
  const [isUnreadable, setUnreadable] = useState(false);
  const [model, setModel] = useState<CommunicationChatPageModel>();

  const readChat = useCallback(() => {
    if (id === undefined) return;
    setUnreadable(false);
    fetchChat(id).then(setChat, (failure) => {
      setUnreadable(true);
      tellFailure(failure, 'Не удалось открыть коммуникацию');
    });
  }, [id]);
  useEffect(readChat, [readChat]);

  const componentId = useComponentId();
  useEffect(() => {
    if (chat?.hasDialog !== false || !componentId) return;
    const openCard = () => ApplicationRouteNavigationService.handleEavModel({ model: chat });
    // A notification does not tell chats and calls apart. A call has only a card, which must not open over
    // another screen: so it opens when the user returns to this one.
    return when(
      () => NavigationService.isInUse(componentId),
      () => void NavigationService.pop(componentId).then(openCard),
    );
  }, [chat, componentId]);

  useEffect(() => {
    if (!chat?.hasDialog) return;
    const opened = CommunicationChatPageModel.open(chat, chatService);
    setModel(opened);
    const stop = navigationEvents.appeared.listen(
      (event) => event.componentId === componentId && opened.cancelNotifications(),
    );
    return () => {
      stop();
      opened.close();
    };
  }, [chat, chatService, componentId]);

  return { chat, model, isUnreadable, readChat };
}
