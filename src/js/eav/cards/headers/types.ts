import type { ReactNode } from 'react';
import type { SaveSpecificField } from '@/eav/tags';

/** What a header or footer is drawn with. `children` are the card's own: its sections, or its last button. */
export interface CardPartProps<Model> {
  model: Model;
  onEntityUpdate?: SaveSpecificField;
  children?: ReactNode;
}
