import { NavigationService, NAVIGATION_COMPONENTS as SCREENS } from '@/services/navigation';
import type { GroupForm } from './groups/members';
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
  form: GroupForm;
  /** In the order in which they were picked. */
  selectedUsers: readonly SuggestedPerson[];
}

export interface MessageHistoryInputs {
  messageId: number;
  lastMessage: Message;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    Conference: ConferenceInputs;
    GroupCreationPage: GroupCreationInputs;
    ConferenceParticipantController: ConferenceInputs;
    AddingNewUserToConference: ConferenceInputs;
    MessageHistoryDiff: MessageHistoryInputs;
    CreateGroupConferenceModal: CreateGroupInputs;
  }
}

interface Opening<Inputs> {
  /** A screen on the stack where the new one opens. */
  componentId: string;
  passProps: Inputs;
}

export const toGroupCreationPage = ({ componentId, passProps }: Opening<GroupCreationInputs>) =>
  NavigationService.push(componentId, { name: SCREENS.GroupCreationPage.name, passProps });

export const toConferenceParticipantController = ({ componentId, passProps }: Opening<ConferenceInputs>) =>
  NavigationService.push(componentId, { name: SCREENS.ConferenceParticipantController.name, passProps });

export const toAddingNewUserToConferenceProps = ({ componentId, passProps }: Opening<ConferenceInputs>) =>
  NavigationService.push(componentId, { name: SCREENS.AddingNewUserToConference.name, passProps });

export const toMessageHistoryDiff = ({ componentId, passProps }: Opening<MessageHistoryInputs>) =>
  NavigationService.push(componentId, { name: SCREENS.MessageHistoryDiff.name, passProps });

export const toCreateGroupConference = ({ passProps }: { passProps: CreateGroupInputs }) =>
  NavigationService.showStackModal({
    name: SCREENS.CreateGroupConferenceModal.name,
    passProps,
  });
