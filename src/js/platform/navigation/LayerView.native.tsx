import { View } from 'react-native';
import type { LayerViewProps } from './LayerView';

export const LayerView = ({ beneath, style, children }: LayerViewProps) => (
  <View collapsable={false} style={style} pointerEvents="box-none" aria-hidden={beneath}>
    {children}
  </View>
);
