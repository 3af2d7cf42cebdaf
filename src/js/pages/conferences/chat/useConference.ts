import { useEffect, useMemo, useRef, useState } from 'react';
import type { FlatList, ViewToken } from 'react-native';
import type { WrittenMessage } from '@/components/chatInput';
import type { ConferenceInputs } from '../openers';
import type { ObservableMessage } from '../stores';
import { ConferencePageModel } from './ConferencePageModel';

/** By then a written message has its row. */
const SCROLL_DELAY = 200;

/** Ties a conference's model to the life of its screen and to its list. */
export function useConference({ conference }: ConferenceInputs) {
  const [model] = useState(() => new ConferencePageModel(conference));
  const list = useRef<FlatList<ObservableMessage>>(null);
  useEffect(() => {
    model.open();
    return () => model.close();
  }, [model]);

  return useMemo(() => {
    const toNewest = () => list.current?.scrollToOffset({ offset: 0, animated: true });
    return {
      model,
      list,
      async send(written: WrittenMessage) {
        await model.send(written);
        setTimeout(toNewest, SCROLL_DELAY);
      },
      onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<ObservableMessage>[] }) =>
        model.markSeen(viewableItems.map(({ item }) => item)),
      onIndicatorPressed() {
        model.markAllSeen();
        toNewest();
      },
    };
  }, [model]);
}
