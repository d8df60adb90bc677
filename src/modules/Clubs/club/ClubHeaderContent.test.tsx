import { screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import type { Club } from '@/model/records';
import { openScreens } from '../../../../test/openScreens';
import { ClubHeaderContent } from './ClubHeaderContent';

const club = { _id: 'club', name: 'Slow Riders' } as Club;

test.each([
  ['is there at the top', 0, true, true],
  ['has faded for members before the posts have covered the banner', 400, true, false],
  ['stays for guests', 400, false, true],
])("the club's name %s", (_, offset, isFading, isVisible) => {
  const scrollOffset = new Animated.Value(offset);
  const page = <ClubHeaderContent club={club} scrollOffset={scrollOffset} isFading={isFading} />;
  openScreens({ Club: () => page }, [{ name: 'Club' }]);
  const name = expect(screen.getByText(club.name));
  if (isVisible) name.toBeVisible();
  else name.not.toBeVisible();
});
