import { action, computed, makeObservable, observable } from 'mobx';
import { allStories, type StoryConfig } from '@/base/story';
import { stories } from './stories';

export interface StorySection {
  title: string;
  data: StoryConfig[];
}

export class ZemlarBookListModel {
  storiesConfigs: readonly StoryConfig[];
  searchingText = '';

  constructor(
    shown: readonly StoryConfig[] = stories,
    private readonly all: readonly StoryConfig[] = allStories,
  ) {
    this.storiesConfigs = shown;
    makeObservable(this, {
      storiesConfigs: observable.ref,
      searchingText: observable,
      sections: computed,
      foundSections: computed,
      setSearchingText: action.bound,
    });
  }

  /** In the order of their first stories. */
  get sections() {
    const sections = new Map<string, StorySection>();
    for (const story of this.storiesConfigs) {
      const section = sections.get(story.section) ?? { title: story.section, data: [] };
      section.data.push(story);
      sections.set(story.section, section);
    }
    return [...sections.values()];
  }

  /** A story that is not listed is found only by its full name. */
  get foundSections(): StorySection[] {
    const unlisted = this.all.find(
      (story) => story.name === this.searchingText && !this.storiesConfigs.includes(story),
    );
    if (unlisted) return [{ title: unlisted.section, data: [unlisted] }];
    const wanted = this.searchingText.toLowerCase();
    return this.sections
      .map(({ title, data }) => ({
        title,
        data: data.filter(({ name }) => name.toLowerCase().includes(wanted)),
      }))
      .filter(({ data }) => data.length > 0);
  }

  setSearchingText(text: string) {
    this.searchingText = text;
  }
}
