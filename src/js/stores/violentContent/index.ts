export { ViolateContentItem } from './ViolateContentItem';
export { useModelContentComplaint, violentContentService } from './ViolentContentService';
