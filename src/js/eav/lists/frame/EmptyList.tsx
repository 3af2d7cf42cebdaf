import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { SvgImageHint } from '@/base/illustrations';
import { WINDOW_HEIGHT } from '@/theme';

export interface EmptyListProps {
  refreshing: boolean;
  nextPageLoading: boolean;
  refreshSearchItems: () => void;
  /** The platform has answered: there is nothing to find. */
  isAnswered?: boolean;
  failureText?: string;
  /** Instead of the usual hint. */
  hint?: ReactNode;
}

/** A list that has only just stopped loading may be about to load again. */
const CALM = 100;

function useIsCalm(refreshing: boolean) {
  const [isCalm, setCalm] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setCalm(!refreshing), CALM);
    return () => clearTimeout(timer);
  }, [refreshing]);
  return isCalm && !refreshing;
}

/** What stands in the place of records: nothing found, or why nothing came. */
export function EmptyList(props: EmptyListProps) {
  const { failureText, isAnswered = true, hint, refreshSearchItems } = props;
  const isCalm = useIsCalm(props.refreshing);
  if (!isCalm || props.nextPageLoading) return null;
  if (failureText) {
    return (
      <View>
        <SvgImageHint imageName="SomethingWrong" text={failureText} style={styles.hint} />
        <MainButton
          appearanceType="text_button"
          title="Попробовать снова"
          style={styles.again}
          defaultCellStyle={styles.againGround}
          onPress={refreshSearchItems}
        />
      </View>
    );
  }
  if (!isAnswered) return null;
  return (
    hint ?? (
      <SvgImageHint
        imageName="Search"
        text="Ничего не найдено, попробуйте другой поисковой запрос"
        style={styles.hint}
      />
    )
  );
}

const styles = StyleSheet.create({
  // From edge to edge of the list, whatever its content keeps free.
  hint: { height: WINDOW_HEIGHT / 3, marginTop: 40, marginHorizontal: -16 },
  again: { alignSelf: 'center' },
  againGround: { paddingVertical: 10, paddingHorizontal: 20, borderRadius: 8 },
});
