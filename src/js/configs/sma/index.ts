export {
  ESelectionSmaSourceCodes,
  getAppNameFromSmaSource,
  SELECTION_SMA_CODES_MAP,
  SmaModel,
  type SmaRecord,
  type SmaView,
} from './SmaModel';
