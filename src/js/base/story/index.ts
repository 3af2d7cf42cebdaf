export { knobs } from './knobs';
export { toZemlarBookList, toZemlarBookStory } from './openers';
export { ESection, registerStory, type StoryConfig, stories, storyOf } from './storyOf';
export { EKnobType, KnobModel, StoryContext, ZemlarBookStoryModel } from './ZemlarBookStoryModel';
