import { onSignOut } from '@/services/session';
import { PendingChoice } from '@/utils/PendingChoice';

/** Picked files that are still being converted. A message that is sent earlier would lack them. */
export const arrivingFiles = new PendingChoice(true);

onSignOut('services', arrivingFiles.cancel);
