import { NavigationContainer } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../test/render';
import { StackedLikeAvatars } from './StackedLikeAvatars';

test('how many like a post is told also while, or if, it is not known who', () => {
  renderInApp(
    <NavigationContainer>
      <StackedLikeAvatars postId="ride" profileRefs={[]} count={31} />
    </NavigationContainer>,
  );
  screen.getByRole('button', { name: '31 Likes' });
});
