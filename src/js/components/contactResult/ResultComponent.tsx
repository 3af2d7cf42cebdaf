import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TextInput } from '@/base/text';
import { type DayAndTime, DayAndTimePicker, TIME_LENGTH } from '@/components/calendar';
import { ColorTheme } from '@/theme';
import { dayjs } from '@/utils/dates';
import { TextAreaWithCounter } from './TextAreaWithCounter';

interface Props extends DayAndTime {
  result: string;
  setResult: (result: string) => void;
  dateError?: boolean;
  timeError?: boolean;
  resultError?: boolean;
  cleanDateError?: () => void;
  cleanTimeError?: () => void;
  cleanResultError?: () => void;
  styleContainer?: StyleProp<ViewStyle>;
  minLength?: number;
}

/** Asks when to contact a client next, within two weeks, and for the result of the last contact. */
export const ResultComponent = observer(function ResultComponent(props: Props) {
  const { date, setDate, time, setTime } = props;
  const [maxDate] = useState(() => dayjs().add(2, 'week').toDate());
  const timeInput = useRef<TextInput>(null);
  const textInput = useRef<TextInput>(null);

  // Moves the focus to the first input that is still empty.
  const point = date?.time?.valueOf();
  useEffect(() => {
    if (point !== undefined) (time.length === TIME_LENGTH ? textInput : timeInput).current?.focus();
  }, [point, time.length]);

  return (
    <View style={[styles.box, props.styleContainer]}>
      <DayAndTimePicker
        {...{ date, setDate, time, setTime, maxDate, timeInput }}
        dateProps={{
          testID: 'result_contact_date',
          error: props.dateError,
          cleanError: props.cleanDateError,
          nextFocus: () => timeInput.current?.focus(),
        }}
        timeProps={{
          testID: 'result_contact_time',
          error: props.timeError,
          cleanError: props.cleanTimeError,
          nextFocus: () => textInput.current?.focus(),
        }}
      />
      <View style={styles.divider} />
      <TextAreaWithCounter
        ref={textInput}
        testID="result_contact_text"
        placeholder="Результат последнего контакта*"
        endsOnReturn
        minLength={props.minLength}
        value={props.result}
        onChangeText={props.setResult}
        error={props.resultError}
        cleanError={props.cleanResultError}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  box: { padding: 8, backgroundColor: ColorTheme.WHITE },
  divider: {
    height: 1,
    margin: 8,
    marginBottom: Platform.OS === 'ios' ? 8 : 4,
    backgroundColor: ColorTheme.BLACK_0_8,
  },
});
