import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import type { TextInput } from '@/base/text';
import { type DayAndTime, DayAndTimePicker } from '@/components/calendar';
import { ResultComponent } from '@/components/contactResult';
import type {
  AbstractFieldDateFormController,
  AbstractFieldDateWithTextValue,
  DateTimeRangeStore,
  FieldViewProps,
} from '@/eav/forms';
import { BorderRadius, ColorTheme, GlobalStyles } from '@/theme';
import { debounce } from '@/utils/debounce';

const RESULT_REPORT_DELAY = 300;
/** A browser reports every scroll as a drag, even the one that makes a focused input visible. */
const DISMISS = Platform.OS === 'web' ? 'none' : 'on-drag';

/** The start of a range in the form that a picker needs. Only the view keeps the typed time. */
function useStartOf(range: DateTimeRangeStore, { controller, onUpdate }: FieldViewProps): DayAndTime {
  const [time, setTime] = useState('');
  const point = range.startDateStore.time?.valueOf();
  useEffect(() => {
    if (point !== undefined) onUpdate?.({ external_id: controller.fieldOptions.external_id, values: [] });
  }, [point]);
  return {
    date: point === undefined ? undefined : range.startDateStore,
    setDate: (date) => (date ? range.setTimeStore(date, 'start') : range.clear()),
    time,
    setTime,
  };
}

export const StepDateComponent = observer(function StepDateComponent(
  props: FieldViewProps<AbstractFieldDateFormController>,
) {
  const { store, formOptions } = props.controller;
  const start = useStartOf(store.selectedItems[0]!, props);
  const timeInput = useRef<TextInput>(null);
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={styles.card}>
        <DayAndTimePicker
          {...start}
          timeInput={formOptions.type === 'datetime' ? timeInput : undefined}
          setDate={(date) => {
            start.setDate(date);
            if (!date) start.setTime('');
          }}
        />
      </View>
    </ScrollView>
  );
});

/** The next contact together with the result of the last one. */
export const FormResultComponent = observer(function FormResultComponent(
  props: FieldViewProps<AbstractFieldDateWithTextValue>,
) {
  const { controller, onUpdate } = props;
  const { external_id } = controller.fieldOptions;
  const start = useStartOf(controller.store, props);
  const report = useMemo(
    () => debounce(() => onUpdate?.({ external_id, values: [] }), RESULT_REPORT_DELAY),
    [onUpdate, external_id],
  );
  return (
    <ScrollView keyboardDismissMode={DISMISS} keyboardShouldPersistTaps="handled" bounces={false}>
      <ResultComponent
        {...start}
        minLength={controller.minLength}
        result={controller.textProps.value ?? ''}
        setResult={(text) => {
          controller.setTextValue(text);
          report();
        }}
      />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  card: {
    ...GlobalStyles.CardShadow,
    marginVertical: 16,
    marginHorizontal: 8,
    padding: 8,
    borderRadius: BorderRadius.Large,
    backgroundColor: ColorTheme.WHITE,
  },
});
