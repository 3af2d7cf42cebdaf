import { useScript } from '@/services/scripts';

const loadDrawings = () => import('./drawings');

/** The drawings are loaded as a separate script with their library. Until then the chart keeps its space. */
export const useDrawings = () => useScript(loadDrawings);
