export { exclusively, onTold, startAnew, tellOthers } from './instances';
