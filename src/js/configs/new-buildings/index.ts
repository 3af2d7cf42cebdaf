export { type ApartmentsInfo, NewBuildingsModel } from './NewBuildingsModel';
