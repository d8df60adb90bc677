/*
 * Compares the command types that the application's sources mention with those that the features
 * handle, and lists the names nobody handles.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ActionTypes } from '../../src/model/commands';
import { features } from '.';

test('the services know every command that the application sends', () => {
  const application = join(__dirname, '../../src');
  // Tests and the model folder are left out, since a mention there does not mean that the
  // application sends the command.
  const sources = readdirSync(application, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|^model/.test(file))
    .map((file) => readFileSync(join(application, file), 'utf8'));
  const sent = new Set(sources.flatMap((text) => text.match(/\bActionTypes\.\w+/g) ?? []));
  const known = features.flatMap(({ commands = {} }) => Object.keys(commands));
  const unknown = Object.entries(ActionTypes)
    .filter(([name, type]) => sent.has(`ActionTypes.${name}`) && !known.includes(type))
    .map(([name]) => name);
  // Without this, a scan that finds nothing would leave `unknown` empty and pass.
  expect(sent.size).toBeGreaterThan(0);
  expect(unknown).toEqual([]);
});
