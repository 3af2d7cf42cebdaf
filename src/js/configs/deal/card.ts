import { application } from '@/eav/applications';
import { EditDealsBlockFieldsStore } from './EditDealsBlockFieldsStore';

application('deal', { card: { store: (props) => new EditDealsBlockFieldsStore(props) } });
