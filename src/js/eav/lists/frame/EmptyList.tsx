import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { FailureHint } from '@/components/failure';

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
  // From edge to edge of the list, whatever its content keeps free.
  wide: { marginHorizontal: -16 },
});
