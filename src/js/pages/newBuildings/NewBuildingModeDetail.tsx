import { observer } from 'mobx-react-lite';
import { NewBuildingsModel } from '@/configs/new-buildings';
import { NewBuildingModelConfig } from '@/configs/new-buildings/card';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { useEavCardDetail } from '@/eav/cards/source';
import type { EavRecord } from '@/eav/model';
import type { CardPageInputs } from '@/eav/navigation';
import { useNewBuildingHeader } from './useNewBuildingHeader';

const inputs = {
  mainFormGeneratorConfig: NewBuildingModelConfig,
  parsedModel: (record: EavRecord) => new NewBuildingsModel(record),
};

export default observer(function NewBuildingModeDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const card = useEavCardDetail({ ...inputs, cardProps, rootComponentId });
  const header = useNewBuildingHeader({ model: card.cardInitData as NewBuildingsModel | undefined });
  return (
    <EavPageModelDetailWrapper {...card} title={card.cardInfo?.title ?? 'Новостройка'}>
      {header}
    </EavPageModelDetailWrapper>
  );
});
