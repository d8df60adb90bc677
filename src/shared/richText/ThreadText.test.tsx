import { fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '../../../test/openScreens';
import { ThreadText } from './ThreadText';

const long = 'A'.repeat(9_000);
const Comments = () => <ThreadText author="Ada" text={long} />;

test('a long comment is cut, and its full text opens on a page of its own', () => {
  openScreens({ Comments }, [{ name: 'Comments' }]);
  expect(screen.queryByText(long)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Read More' }));
  screen.getByRole('heading', { name: 'Ada' });
  screen.getByText(long);
});
