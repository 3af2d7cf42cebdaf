export { LineDrawing } from './LineDrawing';
export { RingDrawing } from './RingDrawing';
