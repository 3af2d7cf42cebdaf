import { useEffect } from 'react';
import type { AbstractFilterFieldRelationFormController } from './AbstractFilterFieldRelationFormController';

/** Loads the titles of the chosen records when a view shows them. */
export const useTitles = (controller: AbstractFilterFieldRelationFormController) =>
  useEffect(() => void controller.loadTitles(), [controller]);
