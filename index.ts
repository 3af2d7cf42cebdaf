// Its runtime is set up by loading it, and must stand before anything of ours runs.
import 'expo';
import { start } from '@/app/start';

start();
