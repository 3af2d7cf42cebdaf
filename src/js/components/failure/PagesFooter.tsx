import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { GlobalStyles } from '@/theme';

interface Props {
  loading: boolean;
  failed: boolean;
  onRetry(): void;
  style?: StyleProp<ViewStyle>;
}

/** The end of a list that is loaded in pages: the next page is loading, or has failed. */
export function PagesFooter({ loading, failed, onRetry, style }: Props) {
  if (!loading && !failed) return null;
  return (
    <View style={[styles.footer, style]}>
      {loading ? (
        <Spinner />
      ) : (
        <>
          <Text style={GlobalStyles.EmptyText}>Нет данных</Text>
          <MainButton appearanceType="text_button" title="Попробовать снова" onPress={onRetry} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ footer: { alignItems: 'center', padding: 16, rowGap: 4 } });
