import { onSignOut } from '@/services/session';
import { PendingChoice } from '@/utils/PendingChoice';

/** Files that were attached and are still converted: whatever is sent before them would go without them. */
export const arrivingFiles = new PendingChoice(true);

onSignOut('services', arrivingFiles.cancel);
