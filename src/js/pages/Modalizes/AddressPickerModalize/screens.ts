/*
 * Registers the address picker under its screen name, with a deferred import.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({ AddressPickerModalize: () => import('./AddressPickerModalize') });
