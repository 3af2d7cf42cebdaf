export {
  ESelectionSmaSourceCodes,
  getAppNameFromSmaSource,
  SELECTION_SMA_CODES_MAP,
  SmaModel,
  type SmaRecord,
} from './SmaModel';
