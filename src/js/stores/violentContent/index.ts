export type { Complaint } from './ModelComplaintNetworkService';
export { ViolateContentItem } from './ViolateContentItem';
export {
  EViolentStrictMode,
  useModelContentComplaint,
  ViolentContentService,
  violentContentService,
} from './ViolentContentService';
