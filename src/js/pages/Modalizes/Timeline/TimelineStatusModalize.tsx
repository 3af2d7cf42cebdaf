import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContentHeightSheet, SheetScrollView, useMyModalize } from '@/components/modalize';
import type { TimelineInputs } from '@/eav/sheets';
import { BorderRadius, ColorTheme } from '@/theme';
import { TimeLineStatus } from './TimeLineStatus';

/** All statuses of an application. The record's own one is marked. */
export default function TimelineStatusModalize({ statuses, currentStatus }: TimelineInputs) {
  const { bottom } = useSafeAreaInsets();
  const data = statuses.map(({ title, color, description }) => ({
    title: title ?? '',
    color: color ?? '',
    description,
  }));
  return (
    <ContentHeightSheet
      {...useMyModalize()}
      overlayStyle={styles.overlay}
      modalStyle={styles.sheet}
      handleStyle={styles.handle}
      childrenStyle={undefined}
    >
      <SheetScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom }]}>
        <TimeLineStatus
          data={data}
          activeIndex={currentStatus ? statuses.findIndex(({ id }) => id === currentStatus.id) : -1}
        />
      </SheetScrollView>
    </ContentHeightSheet>
  );
}

const styles = StyleSheet.create({
  overlay: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  sheet: {
    marginHorizontal: 0,
    marginBottom: 0,
    borderRadius: 0,
    borderTopLeftRadius: BorderRadius.Large,
    borderTopRightRadius: BorderRadius.Large,
  },
  handle: { backgroundColor: ColorTheme.LIGHT_GREY },
  content: { paddingTop: 16, paddingHorizontal: 16 },
});
