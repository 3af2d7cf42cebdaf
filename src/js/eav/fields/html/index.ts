export { default as HtmlText } from './HtmlText';
export { openLink } from './openLink';
