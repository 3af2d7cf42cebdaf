import { StyleSheet, View, type ViewProps } from 'react-native';
import { Skeleton } from '@/components/skeleton';
import { WidgetBorderRadius, WidgetHorizontalMargin } from '../styles';

/** Contains the shapes of a loading view, and tells screen readers that it is loading. */
export const Placeholder = (props: ViewProps) => (
  <View role="progressbar" aria-label="Загружается" {...props} />
);

/** Shown instead of a card of the desktop's width while that is loading. */
export const CardPlaceholder = ({ height }: { height: number }) => (
  <Placeholder style={styles.card}>
    <Skeleton height={height} borderRadius={WidgetBorderRadius} />
  </Placeholder>
);

const styles = StyleSheet.create({ card: { marginHorizontal: WidgetHorizontalMargin } });
