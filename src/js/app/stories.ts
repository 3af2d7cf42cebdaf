import { registerStory, type StoryConfig } from '@/base/story';

declare const require: {
  context(
    folder: string,
    deep: boolean,
    name: RegExp,
  ): { (key: string): { default: StoryConfig }; keys(): string[] };
};

const found = require.context('..', true, /\.story\.tsx$/);
for (const key of found.keys()) registerStory(found(key).default);
