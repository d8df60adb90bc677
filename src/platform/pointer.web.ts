export const hasMouse = (): boolean => matchMedia('(any-hover: hover)').matches;
