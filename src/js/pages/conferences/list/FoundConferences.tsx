import { StyleSheet } from 'react-native';
import { FlatList } from '@/base/flatList';
import { SvgImageHint } from '@/base/illustrations';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { RefreshControl } from '@/components/refreshControl';
import { FadingView } from '@/platform/motion';
import { ColorTheme } from '@/theme';
import { conferenceListService, type MyConference } from '../stores';
import { SearchConferenceCell } from './SearchConferenceCell';

interface Props {
  found: readonly MyConference[];
  loading: boolean;
  /** Without a typed text nothing was searched for. */
  hasText: boolean;
  hasFailed: boolean;
  onPress(conference: MyConference): void;
}

const keyOf = ({ model_type, id }: MyConference) => `${model_type} ${id}`;

/** The results of the search. They cover the pages of the tab. */
export const FoundConferences = ({ found, loading, hasText, hasFailed, onPress }: Props) => (
  <FadingView style={styles.cover}>
    <ZemlarKeyboardAvoidingView style={styles.fill}>
      <FlatList
        data={found}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <SearchConferenceCell
            item={item}
            conferencesService={conferenceListService}
            onConferencesPressed={onPress}
          />
        )}
        keyboardShouldPersistTaps="handled"
        refreshControl={<RefreshControl refreshing={loading} />}
        ListEmptyComponent={
          loading || !hasText ? null : hasFailed ? (
            <SvgImageHint imageName="SomethingWrong" text="Нет данных" />
          ) : (
            <SvgImageHint imageName="EmptyNotification" text="По запросу ничего не найдено" />
          )
        }
      />
    </ZemlarKeyboardAvoidingView>
  </FadingView>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: ColorTheme.WHITE },
});
