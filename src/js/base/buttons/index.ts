export { Button } from './Button';
export { CreationButton } from './CreationButton';
export { MainButton } from './MainButton';
