export { ModerationModel, moderationAlias } from './ModerationModel';
