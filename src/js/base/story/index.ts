export { knobs } from './knobs';
export { allStories, registerStory, type StoryConfig, storyOf } from './storyOf';
export { EKnobType, KnobModel, StoryContext, ZemlarBookStoryModel } from './ZemlarBookStoryModel';
