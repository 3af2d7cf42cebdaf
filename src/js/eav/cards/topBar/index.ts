export { AbstractEavCardDetailTopBarModel, type CardTopBarProps } from './AbstractEavCardDetailTopBarModel';
export { EavCardDetailTopBar } from './EavCardDetailTopBar';
export { type TabBarOptions, TabBarWithModelModel } from './TabBarWithModelModel';
export { useEavPageModelDetailModels } from './useEavPageModelDetailModels';
export { useTabBarAnimation } from './useTabBarAnimation';
