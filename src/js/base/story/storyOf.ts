import { observable, runInAction } from 'mobx';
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

/** The stories of the catalogue: by section, then by name, in whatever order their files were found. */
export const stories = observable.array<StoryConfig>([], { deep: false });

const sections = Object.values(ESection);
const order = (a: StoryConfig, b: StoryConfig) =>
  sections.indexOf(a.section) - sections.indexOf(b.section) || a.name.localeCompare(b.name, 'en');

export const registerStory = (story: StoryConfig) =>
  runInAction(() => {
    if (!stories.includes(story)) stories.replace([...stories, story].sort(order));
  });
