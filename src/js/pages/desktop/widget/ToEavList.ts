import type { useEavNavigation } from '@/eav/navigation';

/** Opens an application's list from the desktop. */
export type ToEavList = ReturnType<typeof useEavNavigation>['toEavList'];
