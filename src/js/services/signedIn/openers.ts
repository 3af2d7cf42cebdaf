import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { OpenedConference } from './ports';

interface Opening<P> {
  /** A screen on the stack that the new one goes on. */
  componentId: string;
  passProps: P;
}

export const toConference = <C extends OpenedConference>({
  componentId,
  passProps,
}: Opening<{ conference: C }>) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.Conference.name, passProps });

/** A client's chat by its record's id, or by a chat that is loaded already. */
export type CommunicationInputs<Chat = object, List = object> = (
  | { type: 'id'; id: number | string }
  | { type: 'model'; model: Chat }
) & {
  /** The chat's place in the list. */
  index: number;
  /** The list in which a sent message moves the chat to the top. */
  chatService: List;
};

export const toCommunicationsChatPage = ({ componentId, passProps }: Opening<CommunicationInputs>) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.CommunicationChatPage.name, passProps });
