export { serveDesk } from './desk';
