export {
  toPolicy,
  toTermOfUse,
  toZemlarBookButtonOverlay,
  toZemlarBookList,
  toZemlarBookStory,
} from './openers';
