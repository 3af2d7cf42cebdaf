import { observer } from 'mobx-react-lite';
import type { FieldViewProps } from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import { choiceIcon, RelationChipsField } from '../frame';
import type { AbstractFilterFieldRelationFormController } from './AbstractFilterFieldRelationFormController';
import { openRelationPicker } from './openRelationPicker';
import { useTitles } from './useTitles';

export const WrapRelationChipsFilterRelationComponent = observer(
  function WrapRelationChipsFilterRelationComponent(
    props: FieldViewProps<AbstractFilterFieldRelationFormController>,
  ) {
    const { controller } = props;
    useTitles(controller);
    return (
      <RelationChipsField<RelationItemModel>
        {...props}
        icon={controller.fieldOptions.needToDownloadNewItems ? undefined : choiceIcon}
        openPicker={(onNewSelectedItems) => openRelationPicker(controller, onNewSelectedItems)}
      />
    );
  },
);
