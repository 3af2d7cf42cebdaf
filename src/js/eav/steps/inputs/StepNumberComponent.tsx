import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormNumberComponent } from '@/eav/fields/number';
import { BorderRadius } from '@/theme';

export const StepNumberComponent = (props: ComponentProps<typeof FormNumberComponent>) => (
  <View style={styles.card}>
    <FormNumberComponent {...props} />
  </View>
);

const styles = StyleSheet.create({
  card: { margin: 16, borderRadius: BorderRadius.Default, overflow: 'hidden' },
});
