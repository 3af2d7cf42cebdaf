import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { ConferenceRecord, Message, MyConference } from './stores';

/** A colleague as the platform suggests them. */
export interface SuggestedPerson {
  id: number;
  title?: string | null;
  data?: { avatar?: string | null } | null;
}

export interface ConferenceInputs {
  conference: MyConference;
}

export interface CreateGroupInputs {
  onNewConference(record: ConferenceRecord): void;
}

export interface GroupCreationInputs extends CreateGroupInputs {
  /** In the order in which they were picked. */
  selectedUsers: readonly SuggestedPerson[];
}

export interface MessageHistoryInputs {
  messageId: number;
  lastMessage: Message;
}

/** Pushes a screen on the stack of `componentId`. */
const opener =
  <Inputs extends object>(screen: keyof typeof NAVIGATION_COMPONENTS) =>
  ({ componentId, passProps }: { componentId: string; passProps: Inputs }) =>
    NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS[screen].name, passProps });

export const toGroupCreationPage = opener<GroupCreationInputs>('GroupCreationPage');
export const toConferenceParticipantController = opener<ConferenceInputs>('ConferenceParticipantController');
export const toAddingNewUserToConferenceProps = opener<ConferenceInputs>('AddingNewUserToConference');
export const toMessageHistoryDiff = opener<MessageHistoryInputs>('MessageHistoryDiff');

export const toCreateGroupConference = ({ passProps }: { passProps: CreateGroupInputs }) =>
  NavigationService.showStackModal({
    name: NAVIGATION_COMPONENTS.CreateGroupConferenceModal.name,
    passProps,
  });
