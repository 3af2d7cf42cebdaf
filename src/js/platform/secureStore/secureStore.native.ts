import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { inParts } from './inParts';

export const secureStore = inParts({ get: getItemAsync, set: setItemAsync, delete: deleteItemAsync });
