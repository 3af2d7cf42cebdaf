export { default as HtmlText } from './HtmlText';
export { inPage } from './inPage';
export { openLink } from './openLink';
