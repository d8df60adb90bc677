export const onWheel: typeof import('./wheel').onWheel = (view, onTurn) => {
  // In browsers, a component's ref is its DOM element.
  const element = view as unknown as HTMLElement | null;
  const turn = (event: WheelEvent) => {
    // Otherwise the browser would zoom the whole page.
    event.preventDefault();
    // A pinch on a touchpad comes as a wheel event with `ctrlKey` and smaller steps.
    onTurn(event.deltaY * (event.ctrlKey ? 4 : 1), { x: event.clientX, y: event.clientY });
  };
  element?.addEventListener('wheel', turn, { passive: false });
  return () => element?.removeEventListener('wheel', turn);
};
