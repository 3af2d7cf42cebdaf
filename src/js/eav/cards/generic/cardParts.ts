import { ANY_OTHER, ofApplication } from '@/eav/applications';
import {
  AbstractEavModelFooter,
  AbstractEavModelHeader,
  DefaultEavModelFooter,
  DefaultEavModelHeader,
} from '@/eav/cards/headers';
import type { FormGeneratorConfig } from '@/eav/forms';
import type { GenericCard } from './GenericCard';

interface Application {
  alias: string;
}

const defaultHeader: NonNullable<GenericCard['header']> = {
  HeaderComponent: DefaultEavModelHeader,
  parseHeaderModel: (parts) => new AbstractEavModelHeader(parts),
};
const defaultFooter: NonNullable<GenericCard['footer']> = {
  FooterComponent: DefaultEavModelFooter,
  parseFooterModel: () => new AbstractEavModelFooter(),
};

export const getHeaderProps = ({ alias }: Application) =>
  ofApplication(alias, 'card')?.header ?? defaultHeader;

export const getFooterProps = ({ alias }: Application) =>
  ofApplication(alias, 'card')?.footer ?? defaultFooter;

/** The function that creates an application's card store. Undefined for the default store. */
export const getParseStore = ({ alias }: Application) => ofApplication(alias, 'card')?.store;

export function getCardConfig({ alias }: Application): FormGeneratorConfig {
  const config = ofApplication(alias, 'card')?.config ?? ofApplication(ANY_OTHER, 'card')?.config;
  if (!config) throw new Error(`There is no card configuration for ${alias}`);
  return config;
}
