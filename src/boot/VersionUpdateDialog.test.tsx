/*
 * Renders the dialog with a running version of 1.81.0 and varying minimums, and checks which
 * buttons appear and which analytics events are sent. The later tests press the buttons: an
 * optional update can be put off, while a forced one stays open even when the store can't be
 * reached.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { configContext } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import * as alerts from '@/platform/alerts';
import * as links from '@/platform/links';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { allowLogged } from '../../test/logged';
import { renderInApp } from '../../test/render';
import { withModals } from '../../test/withModals';
import { VersionUpdateDialog } from './VersionUpdateDialog';

const events = jest.spyOn(usageAnalytics, 'logEvent').mockReturnValue();

beforeEach(() => {
  events.mockClear();
  // The iOS minimums below are 9.0.0, so reading the pair of the wrong platform would force an
  // update in every row.
  jest.replaceProperty(Platform, 'OS', 'android');
});

const show = (minimum: string, preferred: string) => {
  const config = {
    ...configService.unsafeConfig(),
    APP_VERSION: '1.81.0',
    APP_UPDATE_DIALOG_ENABLED: true,
    APP_UPDATE_MINIMUM_ANDROID: minimum,
    APP_UPDATE_PREFERRED_MINIMUM_ANDROID: preferred,
    APP_UPDATE_MINIMUM_IOS: '9.0.0',
    APP_UPDATE_PREFERRED_MINIMUM_IOS: '9.0.0',
  };
  renderInApp(
    withModals(
      <configContext.Provider value={config}>
        <VersionUpdateDialog />
      </configContext.Provider>,
    ),
  );
};

// The columns are the minimum, the preferred minimum, the expected buttons, and the event name
// followed by its forceUpdate. An unreadable '2' sends an error event without a dialog, whereas an
// empty minimum turns the check off and sends nothing.
it.each([
  ['up to date', '1.81.0', '1.81.0', [], []],
  ['older than preferred', '1.80.0', '1.82.0', ['Later', 'Update'], ['app_version_rendered', false]],
  ['too old', '1.82.0', '1.82.0', ['Update'], ['app_version_rendered', true]],
  ['compared with an unreadable version', '2', '1.82.0', [], ['app_version_error', false]],
  ['compared with one minimum only', '', '1.82.0', [], []],
])('a version that is %s', (_, minimum, preferred, choices, sent) => {
  allowLogged('Unable to parse versions');
  show(minimum, preferred);
  for (const choice of choices) screen.getByText(choice);
  // Counting the buttons also proves what is absent, such as Later when the update is forced.
  expect(screen.queryAllByRole('button')).toHaveLength(choices.length);
  // Flattens each event into two entries, so a second event would make the list too long and fail
  // the row.
  expect(events.mock.calls.flatMap(([name, about]) => [name, about?.forceUpdate])).toEqual(sent);
});

it('goes away when the rider wants to update later', () => {
  show('1.80.0', '1.82.0');
  fireEvent.press(screen.getByText('Later'));
  expect(screen.queryByText('Update')).toBeNull();
});

it('stays as long as the rider has to update, and says so when there is no way to the store', async () => {
  allowLogged('No store here');
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
  jest.spyOn(links, 'openURL').mockRejectedValue(new Error('No store here'));
  show('1.82.0', '1.82.0');
  // The backdrop asks the dialog to close, which a forced update ignores. Update can therefore
  // still be pressed on the next line.
  fireEvent.press(screen.getByTestId('modal-backdrop'));
  fireEvent.press(screen.getByText('Update'));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // The alert names the store of the platform, which is Android here.
  expect(alert.mock.calls[0]?.[0].message).toContain('Google Play');
  // The failure leaves the dialog open, so the rider can try again.
  screen.getByText('Update');
});
