import { useState } from 'react';
import { storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { RelationChips } from '@/eav/fields/relation';
import { type NewItemsProps, toSuggestionPickerModalize } from '@/eav/sheets';
import { GlobalStyles } from '@/theme';
import { PickerStory } from '../picker/PickerStory';
import { findStations, type Station, stationStore } from '../picker/samples';

function useStations() {
  const [loading, setLoading] = useState(false);
  const fetchNewSections = async (text: string) => {
    setLoading(true);
    return findStations(text).finally(() => setLoading(false));
  };
  return { loading, fetchNewSections };
}

const newItemsProps: NewItemsProps<Station> = {
  useNewItemsLoad: useStations,
  fetchProps: undefined,
  parseJson: (reply) => reply as Awaited<ReturnType<typeof findStations>>,
};

export default storyOf('Components', 'SuggestionPickerModalize', () => (
  <PickerStory
    open={(print, formOptions) =>
      toSuggestionPickerModalize({
        storeProps: stationStore,
        renderItem: ({ item }) => <Text style={GlobalStyles.FieldText}>{item.title}</Text>,
        renderSelectedItem: ({ id, title }) => <RelationChips key={id} title={title} />,
        formOptions,
        appearance: { placeholder: 'Станция метро' },
        newItemsProps,
        onNewSelectedItems: (stations) => print(stations.map(({ title }) => title)),
      })
    }
  />
));
