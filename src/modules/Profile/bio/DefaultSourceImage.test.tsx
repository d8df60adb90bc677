/*
 * Fires the load or error event by hand, since nothing is downloaded in the test, and looks for
 * the default among the rendered pictures.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Picture } from '@/platform/Picture';
import { renderInApp } from '../../../../test/render';
import { DefaultSourceImage } from './DefaultSourceImage';

const defaultSource = 7;

test.each([
  ['loaded', 'load', { source: { width: 4, height: 3 } }, false],
  ['failed', 'error', undefined, true],
])('the default picture goes only when the other one has loaded: %s', (_, event, result, isDefaultShown) => {
  renderInApp(<DefaultSourceImage defaultSource={defaultSource} source={{ uri: 'https://bikes/1' }} />);
  const pictures = () => screen.UNSAFE_getAllByType(Picture);
  const isShown = () => pictures().some(({ props }) => props.source === defaultSource);
  expect(isShown()).toBe(true);
  // The photo is rendered after the default, so it is the last of the two.
  const photo = pictures().at(-1);
  if (photo) fireEvent(photo, event, result);
  expect(isShown()).toBe(isDefaultShown);
});
