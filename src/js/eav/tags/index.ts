export { EavMarker } from './EavMarker';
export { EavMarkerModel, type SaveSpecificField } from './EavMarkerModel';
export { StatusColorfulTag } from './StatusColorfulTag';
export { StatusColorfulTagModel } from './StatusColorfulTagModel';
