export { Button, type ButtonProps } from './Button';
export { CreationButton, type CreationButtonProps } from './CreationButton';
export { MainButton, type MainButtonProps } from './MainButton';
