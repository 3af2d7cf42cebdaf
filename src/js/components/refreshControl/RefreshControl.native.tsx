import { RefreshControl as NativeControl, type RefreshControlProps } from 'react-native';
import { ColorTheme } from '@/theme';

const colors = [ColorTheme.BLUE_600P];

export const RefreshControl = (props: RefreshControlProps) => (
  <NativeControl colors={colors} tintColor={ColorTheme.BLUE_600P} {...props} />
);
