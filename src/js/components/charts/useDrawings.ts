import { useScript } from '@/services/scripts';

const loadDrawings = () => import('./drawings');

/** The shapes come with their library in a script of their own; a chart keeps its room meanwhile. */
export const useDrawings = () => useScript(loadDrawings);
