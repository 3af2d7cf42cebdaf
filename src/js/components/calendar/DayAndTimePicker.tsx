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
  /** The input of the time; without one no time is asked for. */
  timeInput?: RefObject<TextInput | null>;
  /** The last day to be pressed. The first day that is typed is brought between now and this. */
  maxDate?: Date;
  dateProps?: InputLook;
  timeProps?: InputLook;
}

/** A calendar above the inputs of a day and its time. The host holds the values. */
export const DayAndTimePicker = observer(function DayAndTimePicker(props: Props) {
  const { date, setDate, time, timeInput, maxDate } = props;
  const held = date?.timeAsDate;
  const { timezone } = mainUserInfoStore;
  const hold = (point: Dayjs) => {
    // A filled day is no error any more, whether it was pressed or typed.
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
