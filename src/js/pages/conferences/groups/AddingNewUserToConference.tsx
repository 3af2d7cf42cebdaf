import { NavigationService, type ScreenProps } from '@/services/navigation';
import type { ConferenceInputs, SuggestedPerson } from '../openers';
import { addMembers } from './members';
import { PeoplePage } from './PeoplePage';
import { useRequest } from './useRequest';

export default function AddingNewUserToConference({
  componentId,
  conference,
}: ScreenProps & ConferenceInputs) {
  const { loading, run } = useRequest();
  const add = (people: readonly SuggestedPerson[]) =>
    run(async () => {
      const isAdded = await addMembers(conference, people);
      // The user may have left meanwhile.
      if (isAdded) NavigationService.pop(componentId).catch(() => {});
      return isAdded;
    });
  return <PeoplePage title="Добавить участников" loading={loading} onContinue={add} />;
}
