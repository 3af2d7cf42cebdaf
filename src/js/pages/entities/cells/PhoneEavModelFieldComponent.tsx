import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Appearances } from '@/base/appearance/utility';
import { Button } from '@/base/buttons';
import type { FieldRowProps } from '@/eav/lists';
import { PhoneService } from '@/services/device';
import { phoneText } from '@/utils/phone';

/** A person's phone numbers. A press calls the first one. */
export function PhoneEavModelFieldComponent({ field }: FieldRowProps) {
  const phones = useMemo(() => field.getValues<'phone'>().map(phoneText), [field]);
  return (
    <Button
      size="sm"
      appearance={Appearances['text-button-blue']}
      title={phones.join(', ') || 'Без телефона'}
      pressable={phones.length > 0}
      style={styles.button}
      onPress={() => PhoneService.callPhone(phones[0])}
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 0, paddingVertical: 0 },
});
