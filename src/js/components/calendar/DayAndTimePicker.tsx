import { observer } from 'mobx-react-lite';
import type { ComponentProps, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInput } from '@/base/text';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { type Dayjs, dayjs } from '@/utils/dates';
import { TimeStore } from '@/utils/time';
import { Calendar } from './Calendar';
import { atTime, firstMomentOf, keepingTime } from './dayAndTime';
import { DateTextInput, TimeTextInput } from './inputs';

type InputLook = Omit<ComponentProps<typeof DateTextInput>, 'value' | 'onChange'>;

export interface DayAndTime {
  date: TimeStore | undefined;
  setDate: (date: TimeStore | undefined) => void;
  /** The time of day as it is typed, "HH:mm". */
  time: string;
  setTime: (time: string) => void;
}

interface Props extends DayAndTime {
  /** The input of the time. Without it the picker asks only for a day. */
  timeInput?: RefObject<TextInput | null>;
  /** The last day that can be pressed. The first typed day is moved to between now and this date. */
  maxDate?: Date;
  dateProps?: InputLook;
  timeProps?: InputLook;
}

/** A calendar with inputs for the day and the time below it. The parent holds the values. */
export const DayAndTimePicker = observer(function DayAndTimePicker(props: Props) {
  const { date, setDate, time, timeInput, maxDate } = props;
  const held = date?.timeAsDate;
  const { timezone } = mainUserInfoStore;
  const hold = (point: Dayjs) => {
    // A day has been entered, by a press or by typing, so the error is cleared.
    props.dateProps?.cleanError?.();
    setDate(new TimeStore({ time: point, userTimeZone: timezone }));
  };
  const moveTo = (point: Dayjs) => hold(keepingTime(point.toDate(), time, held) ?? point);

  const pickDay = ([picked]: readonly TimeStore[]) => {
    timeInput?.current?.focus();
    if (picked?.time) moveTo(picked.time);
    else setDate(undefined);
  };
  const typeDay = (day: Date | undefined) => {
    if (!day) return held && setDate(undefined);
    const start = firstMomentOf(day, timezone).valueOf();
    moveTo(dayjs(maxDate && !held ? Math.min(Math.max(start, Date.now()), maxDate.getTime()) : start));
    if (held) timeInput?.current?.focus();
  };
  const typeTime = (text: string) => {
    props.setTime(text);
    const point = held && atTime(held, text);
    if (point) hold(point);
  };

  return (
    <>
      <Calendar type="single" value={date && held ? [date] : []} maxDate={maxDate} onChange={pickDay} />
      <View style={styles.inputs}>
        <DateTextInput {...props.dateProps} value={held} onChange={typeDay} />
        {timeInput && <TimeTextInput {...props.timeProps} ref={timeInput} value={time} onChange={typeTime} />}
      </View>
    </>
  );
});

const styles = StyleSheet.create({ inputs: { flexDirection: 'row', columnGap: 8, padding: 8 } });
