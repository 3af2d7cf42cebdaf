import { observer } from 'mobx-react-lite';
import { NewsModel } from '@/configs/news';
import { NewsModelConfig } from '@/configs/news/card';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { useEavCardDetail } from '@/eav/cards/source';
import type { EavRecord } from '@/eav/model';
import type { CardPageInputs } from '@/eav/navigation';
import type { CardActions } from '@/eav/records';
import { localNotifyService } from '@/services/toasts';

const inputs = {
  mainFormGeneratorConfig: NewsModelConfig,
  parsedModel: (record: EavRecord) => new NewsModel(record),
};

// News have no edit page.
const actions: CardActions = {
  sections: [{ key: '0', data: [{ key: 'edit', title: 'Изменить', iconName: 'Edit' }] }],
  onKeySelected: () => void localNotifyService.showInfo('Данный раздел еще не готов'),
};

/** A news item with its picture and text. */
export default observer(function NewsPageModelDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const card = useEavCardDetail({ ...inputs, cardProps, rootComponentId });
  return (
    <EavPageModelDetailWrapper
      {...card}
      title={card.cardInfo?.title ?? 'Новость'}
      actionProps={card.model_rights?.view === 1 ? actions : undefined}
    />
  );
});
