import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import { FadeIn } from '@/components/fadeIn';
import { Color, ColorTheme, Typography } from '@/theme';
import type { TimeStore } from '@/utils/time';
import { CalendarChoose, CalendarContext, type SelectionType } from './CalendarChoose';
import { MonthsPager } from './MonthsPager';

interface Props {
  type?: SelectionType;
  value?: readonly TimeStore[];
  /** Read only when the calendar is first shown. */
  maxDate?: Date;
  /** Called when the first of the chosen days changes. */
  onChange: (chosen: readonly TimeStore[]) => void;
}

const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/** A month to pick days from. */
export const Calendar = observer(function Calendar({
  type = 'multiple',
  value = [],
  maxDate,
  onChange,
}: Props) {
  const [choose] = useState(() => new CalendarChoose(type, maxDate));
  const { calendar } = choose;
  const [first] = value;
  useEffect(() => choose.setType(type), [choose, type]);

  useLayoutEffect(() => {
    if (first !== calendar.selectedDateTimeStore[0]) {
      calendar.setSelectedDateTimeStore(value);
      // The user may have typed a day of another month.
      if (first?.timeAsDate) calendar.setCurrentPage(calendar.pageOf(first.timeAsDate));
    }
    return reaction(
      () => calendar.selectedDateTimeStore,
      (chosen) => chosen[0] !== first && onChange(chosen),
    );
  }, [calendar, first, onChange]);

  const [month, year] = calendar.currentPageMonthAndYear;
  const arrow = (label: string, step: number) => (
    <AppearancePressable
      aria-label={label}
      stateAppearancesType="icon"
      Icon={{ name: 'ChevronRight' }}
      style={step < 0 && styles.turned}
      onPress={() => calendar.setCurrentPage(calendar.currentPage + step)}
    />
  );
  return (
    <CalendarContext value={choose}>
      <FadeIn>
        <View style={styles.header}>
          <Text style={styles.month}>{`${capitalized(calendar.monthName(month))} ${year}`}</Text>
          {arrow('Предыдущий месяц', -1)}
          {arrow('Следующий месяц', 1)}
        </View>
        <View style={styles.weekDays}>
          {calendar.weekDays.map((name) => (
            <Text key={name} style={styles.weekDay}>
              {capitalized(name)}
            </Text>
          ))}
        </View>
        <MonthsPager />
      </FadeIn>
    </CalendarContext>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 28, height: 44, paddingHorizontal: 8 },
  month: { ...Typography.title.l, flex: 1, color: ColorTheme.BLACK },
  turned: { transform: [{ rotate: '180deg' }] },
  weekDays: { flexDirection: 'row', paddingVertical: 8 },
  weekDay: { ...Typography.label.l, flex: 1, textAlign: 'center', color: Color.text.secondary },
});
