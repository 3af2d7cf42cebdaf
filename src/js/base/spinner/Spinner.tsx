import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { ColorTheme } from '@/theme';

/** The app's loading indicator on a light background. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator size={24} color={ColorTheme.BLUE_600P} aria-label="Загружается" {...props} />
);
