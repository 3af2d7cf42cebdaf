export {
  toPolicy,
  toTermOfUse,
  toZemlarBookButtonOverlay,
  toZemlarBookList,
  toZemlarBookStory,
} from './openers';
export { ZemlarBookMenuItem } from './ZemlarBookMenuItem';
