/*
 * Guards the match between IconNames and what iconFactory finds.
 */
import { IconNames } from '@/model/drawings';
import { iconFactory } from './iconFactory';

test('every icon that screens and the server name has its drawing, and nothing else has', () => {
  const missing = Object.values(IconNames).filter((name) => !iconFactory(name));
  // No screen shows it.
  expect(missing).toEqual([IconNames.Donate]);
  // A plain object would return its inherited constructor here.
  expect(iconFactory('constructor')).toBeUndefined();
});
