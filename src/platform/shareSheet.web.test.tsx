import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withModals } from '../../test/withModals';
import { DialogHost } from './dialogs/DialogHost';
import { openURL } from './links';
import { share } from './shareSheet.web';

jest.mock('./links');

const writeText = jest.fn();

beforeEach(async () => {
  // A computer's browser.
  Object.assign(globalThis, {
    matchMedia: () => ({ matches: false }),
    navigator: { clipboard: { writeText } },
  });
  await render(withModals(<DialogHost />));
});

async function choose(target: string) {
  const result = share({ title: 'Föhn & rain', message: 'Look: 1 + 1', url: 'https://brumo.example/s/a' });
  const outcome = result.catch((error: Error) => error.message);
  await act(async () => {});
  await act(async () => fireEvent.press(screen.getByRole('button', { name: target })));
  return { outcome };
}

test('the link is copied, and the sheet says so before it closes', async () => {
  const { outcome } = await choose('Copy link');
  expect(writeText).toHaveBeenCalledWith('https://brumo.example/s/a');
  screen.getByText('Copied');
  await act(async () => jest.runAllTimers());
  expect(screen.queryAllByRole('button')).toEqual([]);
  expect(await outcome).toEqual({ target: '' });
});

test('a link that could not be copied is not reported as shared', async () => {
  writeText.mockRejectedValueOnce(new Error('refused'));
  const { outcome } = await choose('Copy link');
  expect(await outcome).toBe('refused');
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('a mail carries title, message and link unharmed', async () => {
  const { outcome } = await choose('E-mail');
  expect(await outcome).toEqual({ target: '' });
  const { search } = new URL(String(jest.mocked(openURL).mock.lastCall?.[0]));
  const fields = search
    .slice(1)
    .split('&')
    .map((field) => field.split('=').map(decodeURIComponent));
  expect(fields).toEqual([
    ['subject', 'Föhn & rain'],
    ['body', 'Look: 1 + 1 https://brumo.example/s/a'],
  ]);
});

test('a sheet that is dismissed shares nothing', async () => {
  const { outcome } = await choose('Cancel');
  expect(await outcome).toBeUndefined();
});
