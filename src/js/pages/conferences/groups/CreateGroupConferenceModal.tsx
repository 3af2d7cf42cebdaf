import { useEffect, useState } from 'react';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { type CreateGroupInputs, toGroupCreationPage } from '../openers';
import { conferenceListService } from '../stores';
import type { GroupForm } from './members';
import { PeoplePage } from './PeoplePage';

/** The first step of a new group: its members. */
export default function CreateGroupConferenceModal({
  componentId,
  onNewConference,
}: ScreenProps & CreateGroupInputs) {
  const [form] = useState<GroupForm>(() => ({ title: '' }));
  useEffect(() => () => void (form.isUnsure && conferenceListService.catchUp()), [form]);
  return (
    <PeoplePage
      title="Создать группу"
      placeholder="Добавить участников"
      onBack={() => void NavigationService.dismissModal(componentId)}
      onContinue={(selectedUsers) =>
        void toGroupCreationPage({ componentId, passProps: { onNewConference, form, selectedUsers } })
      }
    />
  );
}
