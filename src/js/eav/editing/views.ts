import { registerFieldViews } from '@/eav/forms';
import { ListItemCompositionCustomFormComponent } from './ListItemCompositionCustomFormComponent';

registerFieldViews({ ListItemCompositionCustomFormComponent });
