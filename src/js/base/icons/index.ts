export { iconLabels } from './iconLabels';
export { type IconName, SvgIcon, type SvgIconProps } from './SvgIcon';
