import { SmaPageListConfig } from '@/configs/sma/list';
import { PLURAL_FORMS } from '@/utils/plural';
import { labelled, person } from '../entities/cells/rows';
import { listScreen, recordCells } from '../entities/listScreen';

export default listScreen({
  alias: 'sma',
  // With a Latin C, unlike the title of the route.
  title: 'Подборы / CМА',
  filter: SmaPageListConfig,
  takes: 'currentFilter',
  pluralForms: PLURAL_FORMS.GENITIVE_SMA,
  cells: recordCells([...labelled('type', 'count_elements'), person('author_id')]),
});
