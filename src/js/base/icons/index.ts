export { iconLabels } from './iconLabels';
export { ownIcon } from './ownIcons';
export { type IconName, SvgIcon, type SvgIconProps } from './SvgIcon';
