import { watchPlaces } from '../focus/place';
import type { serveDesk as Declared } from './desk';
import { letKeySave } from './pressing';
import { rollWhatIsMeant } from './rolling';
import { letStripsMove } from './strips';

export const serveDesk: typeof Declared = () => {
  watchPlaces();
  rollWhatIsMeant();
  letStripsMove();
  letKeySave();
};
