import { registerFieldViews } from '@/eav/forms';
import { InformationString } from './InformationString';

registerFieldViews({ InformationString });
