/** Whether the rider uses a mouse or another device that can hover. Such a rider can't swipe. */
export const hasMouse = (): boolean => false;
