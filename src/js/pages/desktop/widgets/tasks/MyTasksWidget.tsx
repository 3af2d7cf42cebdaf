import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { Text } from '@/base/text';
import { EavModelTaskComponent } from '@/configs/task/cell';
import { EBottomTabId, NavigationService } from '@/services/navigation';
import { BorderRadius, ColorTheme, GlobalStyles, Typography } from '@/theme';
import {
  CardPlaceholder,
  ListWidgetWrapper,
  NO_DATA,
  useWidgetLoad,
  WidgetHorizontalMargin,
  type WidgetProps,
} from '../../widget';
import { MyTasksWidgetModel } from './MyTasksWidgetModel';

const toTasksTab = () => NavigationService.setBottomTab(EBottomTabId.TASK);

const MyTasksWidgetSkeleton = () => <CardPlaceholder height={300} />;

/** The user's own tasks. They can be completed in the widget. */
export const MyTasksWidget = observer(function MyTasksWidget({ ref, style }: WidgetProps) {
  const [model] = useState(() => new MyTasksWidgetModel());
  useWidgetLoad(ref, model.refresh);
  return (
    <ListWidgetWrapper title={model.title} containerStyle={style} onShowAll={toTasksTab}>
      {model.loading ? (
        <MyTasksWidgetSkeleton />
      ) : (
        <View style={[styles.place, styles.list]}>
          {model.data.map((task) => (
            <EavModelTaskComponent key={task.id} task={task} />
          ))}
          {model.data.length === 0 && <Text style={GlobalStyles.EmptyText}>{NO_DATA}</Text>}
          {!(model.showAll && model.lastPage) && (
            <DefaultCell
              stateAppearances={DefaultCellAppearances.text_button}
              style={styles.more}
              contentStyle={styles.moreContent}
              Text={{ title: 'Показать еще', style: styles.moreText }}
              onPress={() => void model.nextPage()}
            />
          )}
        </View>
      )}
    </ListWidgetWrapper>
  );
});

const styles = StyleSheet.create({
  place: { marginHorizontal: WidgetHorizontalMargin },
  list: {
    paddingVertical: 16,
    paddingRight: 4,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
  more: { minHeight: 44, marginBottom: -12, paddingLeft: 16 },
  moreContent: { flexGrow: 1, alignItems: 'flex-start' },
  moreText: { ...Typography.label.xl, color: ColorTheme.BLUE_100P, textAlign: 'left' },
});
