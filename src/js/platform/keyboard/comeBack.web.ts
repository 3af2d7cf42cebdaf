import { returnFocus } from '../focus/place';

export { leaveForMoment } from '../focus/place';

export const comeBack = () => returnFocus();
