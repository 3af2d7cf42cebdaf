import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useComponentId } from '@/services/navigation';
import { AdditionalMenuItemCell } from './AdditionalMenuItemCell';
import { toZemlarBookList } from './openers';

const item = { title: 'Библиотека компонентов', iconName: 'OrderDevelopment' } as const;

/** Opens the catalogue on the stack of the surrounding screen. */
export function ZemlarBookMenuItem({ style }: { style?: StyleProp<ViewStyle> }) {
  const componentId = useComponentId();
  return (
    <AdditionalMenuItemCell
      item={item}
      style={[styles.tile, style]}
      onPress={() => componentId && void toZemlarBookList({ componentId })}
    />
  );
}

const styles = StyleSheet.create({ tile: { marginRight: 10 } });
