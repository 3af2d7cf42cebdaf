export { ExternalObjectListView } from './ExternalObjectListView';
