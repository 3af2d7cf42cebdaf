import { observer } from 'mobx-react-lite';
import type { ComponentType, FunctionComponent } from 'react';

export enum ESection {
  Page = 'Page',
  Other = 'Other',
  Components = 'Components',
  Fields = 'Fields',
}

export interface StoryConfig {
  section: ESection;
  name: string;
  component: ComponentType;
}

/** What `<Component>.story.tsx` exports as its default: a component drawn with sample data. */
export const storyOf = (
  section: keyof typeof ESection,
  name: string,
  component: FunctionComponent,
): StoryConfig => ({
  section: ESection[section],
  name,
  component: observer(component),
});

/** Every story that has a file, whether or not the catalogue lists it. */
export const allStories: StoryConfig[] = [];

export function registerStory(story: StoryConfig) {
  if (!allStories.includes(story)) allStories.push(story);
}
