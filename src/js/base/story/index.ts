export { knobs } from './knobs';
export { allStories, ESection, registerStory, type StoryConfig, storyOf } from './storyOf';
export { EKnobType, KnobModel, StoryContext, ZemlarBookStoryModel } from './ZemlarBookStoryModel';
