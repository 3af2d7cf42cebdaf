export { knobs } from './knobs';
export { ESection, registerStory, type StoryConfig, stories, storyOf } from './storyOf';
export { EKnobType, KnobModel, StoryContext, ZemlarBookStoryModel } from './ZemlarBookStoryModel';
