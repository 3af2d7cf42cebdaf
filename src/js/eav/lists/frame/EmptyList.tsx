import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { FailureHint } from '@/components/failure';

export interface EmptyListProps {
  refreshing: boolean;
  nextPageLoading: boolean;
  refreshSearchItems: () => void;
  /** Whether the platform has answered: only then an empty list means that nothing was found. */
  isAnswered?: boolean;
  failureText?: string;
  /** Instead of the usual hint. */
  hint?: ReactNode;
}

/** The delay before the empty state is shown, since the list may begin to load again at once. */
const CALM = 100;

function useIsCalm(refreshing: boolean) {
  const [isCalm, setCalm] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setCalm(!refreshing), CALM);
    return () => clearTimeout(timer);
  }, [refreshing]);
  return isCalm && !refreshing;
}

/** Shown instead of records: that nothing was found, or why the search has failed. */
export function EmptyList(props: EmptyListProps) {
  const { failureText, isAnswered = true, hint, refreshSearchItems } = props;
  const isCalm = useIsCalm(props.refreshing);
  if (!isCalm || props.nextPageLoading) return null;
  if (failureText) return <FailureHint text={failureText} onRetry={refreshSearchItems} style={styles.wide} />;
  if (!isAnswered) return null;
  return (
    hint ?? (
      <SvgImageHint
        imageName="Search"
        text="Ничего не найдено, попробуйте другой поисковой запрос"
        inList
        style={styles.wide}
      />
    )
  );
}

const styles = StyleSheet.create({
  // From edge to edge of the list, in spite of its padding.
  wide: { marginHorizontal: -16 },
});
