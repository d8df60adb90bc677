export const onWheel: typeof import('./wheel').onWheel = (view, onTurn) => {
  // In a browser the component is the page's element.
  const element = view as unknown as HTMLElement | null;
  const turn = (event: WheelEvent) => {
    // The browser would enlarge the whole page.
    event.preventDefault();
    // A touchpad tells of a pinch in smaller steps.
    onTurn(event.deltaY * (event.ctrlKey ? 4 : 1), { x: event.clientX, y: event.clientY });
  };
  element?.addEventListener('wheel', turn, { passive: false });
  return () => element?.removeEventListener('wheel', turn);
};
