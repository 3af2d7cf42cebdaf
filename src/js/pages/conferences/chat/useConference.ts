import { useEffect, useMemo, useState } from 'react';
import type { ViewToken } from 'react-native';
import type { WrittenMessage } from '@/components/chatInput';
import type { ScreenProps } from '@/services/navigation';
import type { ConferenceInputs } from '../openers';
import type { ObservableMessage } from '../stores';
import { ConferencePageModel } from './ConferencePageModel';
import { useNewestEnd } from './useNewestEnd';

/** Creates the model of a conference for its screen, ends it with the screen, and ties it to the list. */
export function useConference({ componentId, conference }: ScreenProps & ConferenceInputs) {
  const [model] = useState(() => new ConferencePageModel(conference, componentId));
  const { list, toNewest, showSent } = useNewestEnd<ObservableMessage>();
  useEffect(() => {
    model.open();
    return () => model.close();
  }, [model]);

  return useMemo(
    () => ({
      model,
      list,
      async send(written: WrittenMessage) {
        await model.send(written);
        showSent();
      },
      onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<ObservableMessage>[] }) =>
        model.markSeen(viewableItems.map(({ item }) => item)),
      onIndicatorPressed() {
        model.markAllSeen();
        toNewest();
      },
    }),
    [model, list, toNewest, showSent],
  );
}
