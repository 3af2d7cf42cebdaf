export { ESelectionSmaSourceCodes, SmaModel, type SmaView } from './SmaModel';
