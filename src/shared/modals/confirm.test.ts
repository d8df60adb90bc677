import { Alert } from 'react-native';
import { confirm } from './confirm';

test.each([
  ['Delete', true],
  ['Keep', false],
  ['dismissed', false],
])('%s: %s', async (answer, isConfirmed) => {
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons, options) => {
    const pressed = buttons?.find(({ text }) => text === answer);
    (pressed?.onPress ?? options?.onDismiss)?.();
  });
  expect(await confirm({ title: 'Delete the bike?', cancel: 'Keep', confirm: 'Delete' })).toBe(isConfirmed);
});
