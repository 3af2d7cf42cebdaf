import type { ComponentType } from 'react';
import type { CardPartProps, CardParts } from '@/eav/cards/headers';
import type { CardStoreConfig } from '@/eav/cards/source';
import type { FormGeneratorConfig } from '@/eav/forms';

type Part = ComponentType<CardPartProps<never>>;

/** How the generic card puts the records of one application together. What is left out has a default. */
export interface GenericCard {
  /** Its blocks of fields; without one they are those of a bid. */
  config?: FormGeneratorConfig;
  store?: CardStoreConfig['customParseStore'];
  /** Drawn only for records whose model does not hide it. */
  header?: { HeaderComponent: Part; parseHeaderModel: (parts: CardParts) => unknown };
  footer?: { FooterComponent: Part; parseFooterModel: (parts: CardParts) => unknown };
}

declare module '@/eav/applications' {
  interface ApplicationConfig {
    card?: GenericCard;
  }
}
