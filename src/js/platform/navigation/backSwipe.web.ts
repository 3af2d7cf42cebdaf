export const backSwipe = () => undefined;
