/*
 * Converts between a route's points and a compact text; both directions keep a running latitude
 * and longitude, because each pair holds only the step from the point before, starting at 0, 0.
 */
import type { Coordinates } from './records';

/** The encoded polyline format that map services use: differences of hundred-thousandths of a degree, as letters. */
export function decodePolyline(text: string): Coordinates[] {
  const points: Coordinates[] = [];
  let position = 0;
  const readNumber = () => {
    let value = 0;
    for (let shift = 0; position < text.length; shift += 5) {
      // Each letter carries five bits, lowest group first; 32 marks that more follow.
      const letter = text.charCodeAt(position++) - 63;
      value |= (letter & 31) << shift;
      if (letter < 32) break;
    }
    // The lowest bit is the sign: 1 gives -1, 2 gives 1.
    return value & 1 ? ~(value >> 1) : value >> 1;
  };
  let latitude = 0;
  let longitude = 0;
  while (position < text.length) {
    latitude += readNumber();
    longitude += readNumber();
    points.push({ latitude: latitude / 1e5, longitude: longitude / 1e5 });
  }
  return points;
}

export function encodePolyline(points: readonly Coordinates[]): string {
  let latitude = 0;
  let longitude = 0;
  return points
    .map((point) => {
      // Rounding comes before subtracting, so rounding errors do not add up along the route.
      const [north, east] = [Math.round(point.latitude * 1e5), Math.round(point.longitude * 1e5)];
      const letters = encode(north - latitude) + encode(east - longitude);
      [latitude, longitude] = [north, east];
      return letters;
    })
    .join('');
}

function encode(difference: number): string {
  let value = difference < 0 ? ~(difference << 1) : difference << 1;
  let letters = '';
  for (; value >= 32; value >>= 5) letters += String.fromCharCode((32 | (value & 31)) + 63);
  return letters + String.fromCharCode(value + 63);
}
