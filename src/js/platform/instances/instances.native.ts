export const exclusively = <T>(_name: string, work: () => Promise<T>) => work();

export function tellOthers() {}

export function onTold() {}

export function startAnew() {}
