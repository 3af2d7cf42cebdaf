import { NewsFilterConfig } from '@/configs/news/list';
import { PLURAL_FORMS } from '@/utils/plural';
import { listScreen } from '../entities/listScreen';
import { NewsModelCellList } from './NewsModelCellList';

export default listScreen({
  alias: 'news',
  filter: NewsFilterConfig,
  pluralForms: PLURAL_FORMS.GENITIVE_NEWS,
  cells: { Cell: NewsModelCellList },
  creation: 'NewsPageCreation',
});
