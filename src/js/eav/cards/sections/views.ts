import { registerCardSections } from '@/eav/cards/menu';
import { ActionCardsStrip } from './actions/ActionCardsStrip';
import { makeSections } from './makeSections';

registerCardSections({ makeSections, ActionCards: ActionCardsStrip });
