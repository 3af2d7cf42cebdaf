export { asRecord, readEach } from './readEach';
