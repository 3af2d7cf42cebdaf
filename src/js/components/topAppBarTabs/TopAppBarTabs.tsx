import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Appearances } from '@/base/appearance/utility';
import { Button } from '@/base/buttons';

interface Props<Id extends number> {
  buttons: readonly { id: Id; title: string }[];
  /** The first tab's id is 0, and it is selected by default. */
  defaultValue?: number;
  onChange?: (id: Id, index: number) => void;
}

/** A row of tabs under a top bar. */
export function TopAppBarTabs<Id extends number>({ buttons, defaultValue, onChange }: Props<Id>) {
  const [chosen, choose] = useState<number>(defaultValue ?? 0);
  useEffect(() => {
    if (defaultValue !== undefined) choose(defaultValue);
  }, [defaultValue]);
  return (
    <View style={styles.row}>
      {buttons.map(({ id, title }, index) => (
        <Button
          key={id}
          appearance={Appearances.tabs}
          title={title}
          isSelected={id === chosen}
          onPress={() => {
            choose(id);
            onChange?.(id, index);
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', width: '100%' } });
