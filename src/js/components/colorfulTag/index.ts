export { ColorfulTag, type ColorfulTagProps } from './ColorfulTag';
export { type ColorfulTagSize, EColorFullTagSize } from './ColorfulTag.styles';
export { ColorfulTagModel } from './ColorfulTagModel';
