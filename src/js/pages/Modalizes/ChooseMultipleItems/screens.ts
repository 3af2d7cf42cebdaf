/*
 * Registers the multiple choice sheet under its screen name, with a deferred import.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({ ChooseMultipleItemsModalize: () => import('./ChooseMultipleItemsModalize') });
