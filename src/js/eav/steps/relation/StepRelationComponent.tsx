import { observer } from 'mobx-react-lite';
import { Fragment, useEffect, useMemo } from 'react';
import { ScrollView } from '@/base/scrolling';
import { FadeIn } from '@/components/fadeIn';
import { RefreshControl } from '@/components/refreshControl';
import { relationPicker } from '@/eav/fields/relation';
import { useEavNavigation } from '@/eav/navigation';
import { AppRoutesDictionary } from '@/services/navigation';
import { AddOption, DefaultOptionRelationCell, type RelationStepProps, SectionTitle, styles } from './parts';
import { relationChooser } from './relationChooser';

/** The chosen records and popular ones, below the buttons to find another record or to create one. */
export const StepRelationComponent = observer(function StepRelationComponent(props: RelationStepProps) {
  const { controller } = props;
  const { store, popularRelationService: popular, creationAlias } = controller;
  const { external_id } = controller.fieldOptions;
  const { toStepCreation } = useEavNavigation();
  const chooser = useMemo(() => relationChooser(controller), [controller]);
  useEffect(() => void popular?.fetchData(), [popular]);

  const applicationInfo = creationAlias && AppRoutesDictionary.get(creationAlias)?.applicationInfo;
  const takesMore = controller.formOptions.multiple || !store.selected;
  const sections = [
    { key: 'selected', title: 'Выбранные', data: store.selectedItems },
    ...(takesMore && popular ? popular.data : []),
  ].filter(({ data }) => data.length > 0);

  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={<RefreshControl refreshing={popular?.loading ?? false} />}
    >
      {takesMore && (
        <FadeIn style={styles.group}>
          {applicationInfo ? (
            <AddOption
              title="Создать"
              testID={`relation_create_${external_id}`}
              onPress={() =>
                toStepCreation({ passProps: { applicationInfo, onNewModel: chooser.addCreated } })
              }
            />
          ) : null}
          <AddOption
            title="Выбрать из созданных"
            testID={`relation_select_exist_${external_id}`}
            onPress={relationPicker(props, controller.clearError)}
          />
        </FadeIn>
      )}
      {sections.map(({ key, title, data }) => (
        <Fragment key={key}>
          <SectionTitle title={title} />
          {data.map((item) => (
            <DefaultOptionRelationCell
              key={item.key}
              {...{ item, controller }}
              onChoose={chooser.choose}
              testID={`relation_selected_${external_id}`}
            />
          ))}
        </Fragment>
      ))}
    </ScrollView>
  );
});
