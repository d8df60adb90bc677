/** @localServices */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../../../test/render';
import { signInAs } from '../../../../test/signInAs';
import { until } from '../../../../test/until';
import { DuplicatePost, type SelectedClub } from './DuplicatePost';

function Choice() {
  const [clubs, setClubs] = useState<readonly SelectedClub[]>([]);
  return (
    <DuplicatePost
      selectedClubs={clubs}
      onClubChange={(club, isOn) =>
        setClubs(isOn ? [...clubs, club] : clubs.filter(({ _id }) => _id !== club._id))
      }
    />
  );
}

test('two clubs at most get a copy, and none that does not want it', async () => {
  const rider = await signInAs();
  for (const name of ['Dawn', 'Closed', 'Noon', 'Dusk']) {
    await rider.command(ActionTypes.SAVE_CLUB, { name, isPostDuplicationDisabled: name === 'Closed' });
  }
  const { store } = createBrumoStore();
  store.dispatch(myProfile.updateMyProfile({ _id: rider.id }));
  renderInApp(<Choice />, store);
  const findSwitch = (name: string) => screen.getByRole('switch', { name });
  await until(() => findSwitch('Dawn'));
  const names = screen.getAllByRole('switch').map(({ props }) => props.accessibilityLabel);
  expect(names).toEqual(['Dawn', 'Dusk', 'Noon']);
  expect(screen.getByText('Closed')).toBeVisible();

  fireEvent(findSwitch('Dawn'), 'valueChange', true);
  fireEvent(findSwitch('Noon'), 'valueChange', true);
  expect(screen.getByText('2/2 selected')).toBeVisible();
  expect(findSwitch('Dusk')).toHaveProp('disabled', true);
  fireEvent(findSwitch('Dawn'), 'valueChange', false);
  expect(findSwitch('Dusk')).toHaveProp('disabled', false);
});
