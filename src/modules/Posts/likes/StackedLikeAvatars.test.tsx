/*
 * Checks that the count of likes is drawn with an empty list of riders, inside a navigation
 * container because the component calls `useNavigation`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../test/render';
import { StackedLikeAvatars } from './StackedLikeAvatars';

test('the number of likes is shown also while the riders are not known', () => {
  renderInApp(
    <NavigationContainer>
      <StackedLikeAvatars postId="ride" profileRefs={[]} count={31} />
    </NavigationContainer>,
  );
  // Throws when no such button exists, so it needs no `expect`.
  screen.getByRole('button', { name: '31 Likes' });
});
