// Importing Expo sets up its runtime, which the app's own modules need.
import 'expo';
import { start } from '@/app/start';

start();
