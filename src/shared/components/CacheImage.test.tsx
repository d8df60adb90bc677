import { fireEvent, screen } from '@testing-library/react-native';
import { Picture } from '@/platform/Picture';
import { noteSentFile } from '@/shared/media/sentFiles';
import { renderInApp } from '../../../test/render';
import { CacheImage } from './CacheImage';

test('a picture that was sent from here is drawn from its file, for as long as that is there', () => {
  noteSentFile('Post/7/one', '/phone/one');
  const onError = jest.fn();
  const address = 'https://pictures/Post/7/one?access=secret';
  renderInApp(<CacheImage source={{ uri: address }} onError={onError} />);
  const picture = () => screen.UNSAFE_getByType(Picture);
  expect(picture().props.source).toEqual({ uri: '/phone/one' });
  fireEvent(picture(), 'error');
  expect(picture().props.source).toEqual({ uri: address });
  expect(onError).not.toHaveBeenCalled();
  fireEvent(picture(), 'error');
  expect(onError).toHaveBeenCalled();
});
