import type * as Declared from './comeBack';

export const leaveForMoment: typeof Declared.leaveForMoment = () => {};

export const comeBack: typeof Declared.comeBack = () => {};
