import { action, computed, makeObservable, observable } from 'mobx';
import { type StoryConfig, stories } from '@/base/story';

export interface StorySection {
  title: string;
  data: StoryConfig[];
}

export class ZemlarBookListModel {
  storiesConfigs: readonly StoryConfig[];
  searchingText = '';

  constructor(shown: readonly StoryConfig[] = stories) {
    this.storiesConfigs = shown;
    makeObservable(this, {
      storiesConfigs: observable.ref,
      searchingText: observable,
      sections: computed,
      foundSections: computed,
      setSearchingText: action.bound,
    });
  }

  /** In the order in which the first story of each stands. */
  get sections() {
    const sections = new Map<string, StorySection>();
    for (const story of this.storiesConfigs) {
      const section = sections.get(story.section) ?? { title: story.section, data: [] };
      section.data.push(story);
      sections.set(story.section, section);
    }
    return [...sections.values()];
  }

  get foundSections() {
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
