export { toZemlarBookList, toZemlarBookStory } from './openers';
export { ZemlarBookMenuItem } from './ZemlarBookMenuItem';
