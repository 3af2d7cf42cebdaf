export { ColorfulTag, type ColorfulTagProps } from './ColorfulTag';
export { ColorfulTagModel } from './ColorfulTagModel';
