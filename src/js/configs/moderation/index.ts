export { EModerationStatuses, ModerationModel, moderationAlias } from './ModerationModel';
