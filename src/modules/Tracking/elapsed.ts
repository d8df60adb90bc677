/** The duration of a ride as texts. Minutes and seconds have two digits. */
export function calcElapsed(milliseconds = 0) {
  const seconds = Math.floor(milliseconds / 1_000);
  const twoDigits = (value: number) => String(value % 60).padStart(2, '0');
  return {
    hours: String(Math.floor(seconds / 3_600)),
    minutes: twoDigits(Math.floor(seconds / 60)),
    seconds: twoDigits(seconds),
  };
}
