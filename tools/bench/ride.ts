import type { Setup } from './setup';
import type { Row } from './table';

/** Twelve hours with a position every second. */
const POSITIONS = 43_200;

/** The cost of a long ride: of its end, and of each position on the way. */
export async function rideRows(setup: Setup): Promise<readonly Row[]> {
  const page = await setup.open('/bench');
  const { finished, recorded } = await page.evaluate(async (positions) => {
    const { measureFinishing, measureRecording } = await bench.ride();
    return { finished: await measureFinishing(positions), recorded: await measureRecording(positions) };
  }, POSITIONS);
  await page.close();
  const row = (what: string, brumo: number, name: string, other: number): Row => ({
    what,
    unit: 'ms',
    brumo,
    against: [name, other],
    aim: '× 2',
  });
  const { distances, cleaning, measuring, simplifying } = finished;
  return [
    row(`Cleaning a ride of ${POSITIONS} positions`, cleaning.time, 'distances alone', distances.time),
    row('Measuring it', measuring.time, 'distances alone', distances.time),
    row('Simplifying it for its picture', simplifying.time, 'distances alone', distances.time),
    row('Recording one more position of it', recorded.long.time, 'of a new ride', recorded.short.time),
  ];
}
