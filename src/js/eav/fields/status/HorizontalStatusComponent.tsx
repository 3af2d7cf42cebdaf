import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { StandardErrorFieldWrapper } from '@/eav/cells';
import type { AbstractFieldStatusFormController, FieldViewProps } from '@/eav/forms';
import type { Status } from '@/eav/model';
import { LinearStatuses } from './LinearStatuses';

const none: Status[] = [];

/** The record's status among all statuses of its template. */
export const HorizontalStatusComponent = observer(function HorizontalStatusComponent({
  controller,
}: FieldViewProps<AbstractFieldStatusFormController>) {
  return (
    <StandardErrorFieldWrapper error={controller.errorText} onLayout={controller.onLayout}>
      <LinearStatuses
        statuses={controller.store.sections[0]?.data ?? none}
        statusIndex={controller.status_index}
        editable={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </StandardErrorFieldWrapper>
  );
});

const styles = StyleSheet.create({ list: { paddingVertical: 8 }, content: { paddingHorizontal: 16 } });
