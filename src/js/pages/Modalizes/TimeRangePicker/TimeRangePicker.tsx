import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import {
  ContentHeightSheet,
  ModalizeFooter,
  ModalizeHeader,
  SheetScrollView,
  useMyModalize,
} from '@/components/modalize';
import { showAlert } from '@/platform/alert';
import { type TimeRangeInputs, toActionSheetModalize } from '@/services/sheets';
import { DateTimePicker } from './DateTimePicker';
import { getReservedTimeRange, ReservedTimeRangeActionSections } from './reservedTimeRange';
import { TimeRangeRows } from './TimeRangeRows';

/** Picks one date and time, or a range of two. */
export default observer(function TimeRangePicker(props: TimeRangeInputs) {
  const { header, userTimeZone, formOptions, onNewTimeRange, onTimeRangeApply } = props;
  const sheet = useMyModalize();
  const [rows] = useState(() => new TimeRangeRows(props));

  const pickReserved = () =>
    toActionSheetModalize({
      sections: ReservedTimeRangeActionSections,
      onKeySelected: (key) => rows.setRange(getReservedTimeRange(key, userTimeZone)),
    });

  const apply = () => {
    rows.unFocus();
    if (formOptions.needToCheckBeforeApply && rows.isIncomplete) {
      showAlert(formOptions.multiple ? 'Нужно выбрать начальную и конечную дату' : 'Нужно выбрать дату');
      return;
    }
    const { timeRange } = rows;
    if (onTimeRangeApply) onTimeRangeApply({ timeRange, closeModalize: sheet.closeModalize });
    else sheet.answer(() => onNewTimeRange?.(timeRange));
  };

  return (
    <ContentHeightSheet
      {...sheet}
      childrenStyle={undefined}
      HeaderComponent={
        <ModalizeHeader
          title={header.title}
          onClosePressed={sheet.closeModalize}
          Left={
            <AppearancePressable
              stateAppearancesType="icon"
              Icon={{ name: 'Calendar', props: { width: 24, height: 24 } }}
              aria-label="Готовые периоды"
              onPress={pickReserved}
            />
          }
        />
      }
      FooterComponent={
        <ModalizeFooter
          needToShowLine
          store={rows}
          Left={{ title: 'Очистить', onPress: rows.clear }}
          Right={{ title: 'Применить', onPress: apply }}
        />
      }
    >
      {/* A tap beside the inputs closes the keyboard, which has no key for that. */}
      <SheetScrollView contentContainerStyle={styles.rows}>
        <DateTimePicker model={rows.start} />
        {formOptions.multiple ? <DateTimePicker model={rows.end} /> : null}
      </SheetScrollView>
    </ContentHeightSheet>
  );
});

const styles = StyleSheet.create({ rows: { padding: 16, paddingTop: 4, rowGap: 8 } });
