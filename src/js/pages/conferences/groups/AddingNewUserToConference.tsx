import { popIfShown } from '@/eav/navigation';
import type { ScreenProps } from '@/services/navigation';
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
      if (isAdded) void popIfShown(componentId);
      return isAdded;
    });
  return <PeoplePage title="Добавить участников" loading={loading} onContinue={add} />;
}
