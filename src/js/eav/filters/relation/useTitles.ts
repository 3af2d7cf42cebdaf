import { useEffect } from 'react';
import type { AbstractFilterFieldRelationFormController } from './AbstractFilterFieldRelationFormController';

/** Whoever shows the chosen records lets them find their names. */
export const useTitles = (controller: AbstractFilterFieldRelationFormController) =>
  useEffect(() => void controller.loadTitles(), [controller]);
