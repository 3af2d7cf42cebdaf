export { EllipseTextField } from './EllipseTextField';
