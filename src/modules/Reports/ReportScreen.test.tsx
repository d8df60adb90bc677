/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, type Reportable } from '@/model/entities';
import type { ProfileSummary } from '@/model/records';
import * as alerts from '@/platform/alerts';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { blockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { actAs } from '../../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { withModals } from '../../../test/withModals';
import { ReportScreen } from './ReportScreen';

const Stack = createNativeStackNavigator<Pick<SignedInParams, 'Notifications' | 'Report'>>();
const block = jest.fn();
const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
const Below = () => null;

let rider: string;
beforeAll(async () => {
  rider = (await actAs('ada')).id;
});
beforeEach(() => {
  block.mockClear();
  alert.mockClear();
});

function open(
  params: SignedInParams['Report'],
  { store } = createBrumoStore(),
  youBlocked: readonly ProfileSummary[] = [],
) {
  const routes = [{ name: 'Notifications' }, { name: 'Report', params }];
  return renderInApp(
    withModals(
      <blockedProfilesContext.Provider
        value={{ youBlocked, blockedYou: [], both: youBlocked, block, unblock: block }}
      >
        <NavigationContainer initialState={{ index: 1, routes }}>
          <Stack.Navigator>
            <Stack.Screen name="Notifications" component={Below} />
            <Stack.Screen name="Report" component={ReportScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </blockedProfilesContext.Provider>,
    ),
    store,
  );
}

const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));

test.each<[Reportable, string | undefined, string | undefined]>([
  [DomainObjects.Post, 'bert', 'bert'],
  [DomainObjects.Comment, 'bert', 'bert'],
  [DomainObjects.Profile, 'bert', 'thing'],
  [DomainObjects.Club, undefined, undefined],
])('a %s is reported, and its author is blocked', async (entityType, profileId, blocked) => {
  open({ entityType, reportedId: 'thing', profileId, username: 'Bert' });
  await until(() => press('Spam', 'radio'));
  fireEvent.changeText(screen.getByPlaceholderText("we're listening ..."), 'Ads');
  if (blocked) press(/block this user/, 'checkbox');
  else expect(screen.queryByRole('checkbox')).toBeNull();
  press('Send');

  await until(() => expect(alert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Thank you' })));
  expect((await receivedCommands(ActionTypes.REPORT_ENTITY)).at(-1)?.data).toEqual({
    ...{ entityType, reportedId: 'thing', reportedUserId: profileId },
    ...{ userId: rider, reason: 'spam', userMessage: 'Ads' },
  });
  expect(block.mock.calls).toEqual(
    blocked ? [[{ sink: blocked, username: 'Bert' }, { position: 'bottom' }]] : [],
  );
});

test('a report can be sent although the reasons failed to load; after a lost response it is restored, even by a restart, and filed once', async () => {
  const logError = jest.spyOn(logger, 'error').mockReturnValueOnce();
  await stageFault('GET api/v1/reports/reasons', { status: 500 });
  await loseResponses(ActionTypes.REPORT_ENTITY);
  const post: SignedInParams['Report'] = {
    entityType: DomainObjects.Post,
    reportedId: 'thing',
    profileId: 'bert',
  };
  const brumo = createBrumoStore();
  const { store, unmount } = open(post, brumo);
  await until(() => expect(logError).toHaveBeenCalled());
  fireEvent.changeText(screen.getByPlaceholderText("we're listening ..."), 'A long story');
  press(/block this user/, 'checkbox');
  press('Send');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  expect(alert).not.toHaveBeenCalled();
  // Blocking would hide the post, and the report could not be retried.
  expect(block).not.toHaveBeenCalled();

  unmount();
  await brumo.persistor.flush();
  const restarted = createBrumoStore();
  await until(restarted.persistor.isRestored);
  open(post, restarted);
  screen.getByDisplayValue('A long story');
  press('Send');
  await until(() => expect(alert).toHaveBeenCalled());
  expect(block).toHaveBeenCalled();
  const { reports } = localServices.services.tables;
  expect(reports.filter(({ userMessage }) => userMessage === 'A long story')).toHaveLength(1);
});

test('a rider who was blocked since the form was first opened is not blocked again', async () => {
  const params = { entityType: DomainObjects.Profile, reportedId: 'cleo', username: 'Cleo' } as const;
  const brumo = createBrumoStore();
  const { unmount } = open(params, brumo);
  await until(() => press('Spam', 'radio'));
  press(/block this user/, 'checkbox');
  unmount();

  open(params, brumo, [{ _id: 'cleo', username: 'Cleo' }]);
  expect(screen.queryByRole('checkbox')).toBeNull();
  press('Send');
  await until(() => expect(alert).toHaveBeenCalled());
  expect(block).not.toHaveBeenCalled();
});
