import { StyleSheet, View, type ViewProps } from 'react-native';
import { Skeleton } from '@/components/skeleton';
import { WidgetBorderRadius, WidgetHorizontalMargin } from '../styles';

/** Holds the shapes of what is loading, and says so to a screen reader. */
export const Placeholder = (props: ViewProps) => (
  <View role="progressbar" aria-label="Загружается" {...props} />
);

/** Stands in for a card as wide as the desktop while it loads. */
export const CardPlaceholder = ({ height }: { height: number }) => (
  <Placeholder style={styles.card}>
    <Skeleton height={height} borderRadius={WidgetBorderRadius} />
  </Placeholder>
);

const styles = StyleSheet.create({ card: { marginHorizontal: WidgetHorizontalMargin } });
