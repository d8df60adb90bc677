import { IconNames } from '@/model/drawings';
import { iconFactory } from './iconFactory';

test('every icon that screens and the server name has its drawing, and nothing else has', () => {
  const missing = Object.values(IconNames).filter((name) => !iconFactory(name));
  // The wordmark is a picture that follows the theme, and no screen shows "Donate".
  expect(missing).toEqual([IconNames.WordMark, IconNames.Donate]);
  expect(iconFactory('constructor')).toBeUndefined();
});
