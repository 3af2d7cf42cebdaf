import { observer } from 'mobx-react-lite';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable, DefaultCellSizeAppearances } from '@/base/appearance';
import { AppearanceColorPalette } from '@/base/appearance/utility';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme, FontStylesInter, Typography } from '@/theme';
import { dayjs, MomentFormats } from '@/utils/dates';
import { useCalendarContext } from './CalendarChoose';

const ROW_HEIGHT = 44;

const look = (backgroundColor: string, color: string, font?: object) => ({
  style: { backgroundColor },
  textStyle: { ...Typography.paragraph.m, ...font, color },
});
const plain = look(ColorTheme.TRANSPARENT, ColorTheme.BLACK);
const today = look(ColorTheme.BLUE_0_08, AppearanceColorPalette['blue-800'], FontStylesInter.SemiBold);
const chosen = look(ColorTheme.BLUE_600P, ColorTheme.WHITE, FontStylesInter.SemiBold);
const others = {
  pressed: look(ColorTheme.BLACK_0_8, ColorTheme.BLACK),
  disabled: look(ColorTheme.TRANSPARENT, ColorTheme.GREY),
};
const looks = {
  plain: { default: plain, ...others },
  today: { default: today, ...others },
  // The user may have typed a day that cannot be pressed: it must look chosen, too.
  chosen: { default: chosen, pressed: chosen, disabled: chosen },
};

const DayButton = memo(function DayButton({ date, kind }: { date: Date; kind: keyof typeof looks }) {
  const choose = useCalendarContext();
  return (
    <AppearancePressable
      aria-label={dayjs(date).format(MomentFormats.DATETIME_WITH_TEXT_MONTH)}
      chosen={kind === 'chosen'}
      Text={{ title: String(date.getDate()) }}
      state={choose.calendar.isDisabledDate(date) ? 'disabled' : undefined}
      stateAppearances={looks[kind]}
      sizesAppearance={DefaultCellSizeAppearances.calendarCell}
      size="normal"
      hitSlop={0}
      pressableContainerStyle={styles.column}
      style={styles.day}
      onPress={() => choose.setSelectedDate(date, mainUserInfoStore.timezone)}
    />
  );
});

const CalendarDayCell = observer(function CalendarDayCell({ date }: { date: Date }) {
  const isToday = date.toDateString() === new Date().toDateString();
  const kind = useCalendarContext().isSelected(date) ? 'chosen' : isToday ? 'today' : 'plain';
  return <DayButton date={date} kind={kind} />;
});

/** The days of the month that lies `index` months after the calendar's first. */
export const MonthView = memo(function MonthView({ index }: { index: number }) {
  const { calendar } = useCalendarContext();
  const weeks = useMemo(
    () => calendar.getMonthWeeks(...calendar.getNewMonthAndYearByIncrement(index)),
    [calendar, index],
  );
  return (
    <View style={styles.month}>
      {weeks.map((week, row) => (
        <View key={row} style={styles.week}>
          {week.map((date, column) =>
            date ? <CalendarDayCell key={column} date={date} /> : <View key={column} style={styles.column} />,
          )}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  // Always as high as the longest month, so that the content below does not move.
  month: { height: ROW_HEIGHT * 6 },
  week: { flexDirection: 'row' },
  column: { flex: 1 },
  day: { height: ROW_HEIGHT, justifyContent: 'center' },
});
