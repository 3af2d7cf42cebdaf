/*
 * Demonstrates the items picker sheet with sample metro stations. The story builds a model from
 * the sample store and search, opens the sheet with it and prints the titles of the stations that
 * come back.
 */
import { DefaultOptionCell } from '@/base/cells';
import { storyOf } from '@/base/story';
import { RelationChips } from '@/eav/fields/relation';
import { AbstractItemsPickerModalizeModel, toBottomSheetItemsPickerModalize } from '@/eav/sheets';
import { PickerStory } from '../picker/PickerStory';
import { findStations, type Station, stationStore } from '../picker/samples';

export default storyOf('Components', 'BottomSheetItemsPickerModalize', () => (
  <PickerStory
    open={(print, formOptions) =>
      toBottomSheetItemsPickerModalize({
        model: new AbstractItemsPickerModalizeModel<Station, Awaited<ReturnType<typeof findStations>>>({
          storeProps: stationStore,
          // The row and its icon share one handler, so pressing either does the same. A selected
          // row also offers removal.
          renderItem: ({ item, selected, onPress }) => (
            <DefaultOptionCell
              Text={{ title: item.title }}
              state={selected ? 'focused' : undefined}
              couldDelete={selected}
              onIconPress={onPress}
              onPress={onPress}
            />
          ),
          // Draws a selected station as a chip, keyed by its ID.
          renderSelectedItem: ({ id, title }) => <RelationChips key={id} title={title} />,
          formOptions,
          appearance: { placeholder: 'Станция метро' },
          itemsHelper: { search: findStations, loading: false },
          // `findStations` already gives the sections in their final shape, so they pass
          // unchanged.
          parseJSON: (sections) => sections,
        }),
        // Gets the whole stations, not their keys.
        onNewSelectedItems: (stations) => print(stations.map(({ title }) => title)),
      })
    }
  />
));
