import { registerStory, type StoryConfig } from '@/base/story';

declare const require: {
  context(folder: string, deep: boolean, name: RegExp): { (key: string): unknown; keys(): string[] };
};

/** The catalogue shows every story that lies beside its component. */
const found = require.context('..', true, /\.story\.tsx$/);
for (const key of found.keys()) registerStory((found(key) as { default: StoryConfig }).default);
