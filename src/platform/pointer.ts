/** Whether the rider points with something that can rest over a control. Such a rider can't swipe. */
export const hasMouse = (): boolean => false;
