import type { ReactNode } from 'react';
import { EmptyList } from './EmptyList';

interface Props {
  /** How the section's last request ended. */
  answer: 'came' | 'failed' | undefined;
  refreshing: boolean;
  onRetry: () => void;
  hint: ReactNode;
}

/** The empty state of a card's section, whose list comes in one request. */
export const EmptySection = ({ answer, refreshing, onRetry, hint }: Props) => (
  <EmptyList
    refreshing={refreshing}
    nextPageLoading={false}
    refreshSearchItems={onRetry}
    isAnswered={answer === 'came'}
    failureText={answer === 'failed' ? 'Нет данных' : undefined}
    hint={hint}
  />
);
