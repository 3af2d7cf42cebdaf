import type { AbstractEavModelFooter } from './AbstractEavModelHeader';
import type { CardPartProps } from './types';

export const DefaultEavModelFooter = ({ children }: CardPartProps<AbstractEavModelFooter | undefined>) =>
  children;
