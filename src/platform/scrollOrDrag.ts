/**
 * Tells, for a sheet on phones, how much of a finger's movement drags the sheet. The rest scrolls its content: a scroll
 * view gets the same movements.
 */
export function createScrollOrDrag() {
  let scrolled = 0;
  let last = 0;
  let distance = 0;
  return {
    /** How far the content is scrolled down. */
    setScrolled(offset: number): void {
      scrolled = offset;
    },

    start(translation: number): void {
      last = translation;
      distance = 0;
    },

    /** Returns the distance of the drag so far, negative upwards. */
    move(translation: number, isScrollable: boolean): number {
      const step = translation - last;
      last = translation;
      // The content returns to its top before the sheet moves.
      if (isScrollable && scrolled > 0 && distance === 0) return 0;
      distance += step;
      // A sheet with content that scrolls is at its full height.
      if (isScrollable) distance = Math.max(0, distance);
      return distance;
    },

    distance: (): number => distance,
  };
}
