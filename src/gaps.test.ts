/** What one room says and no other hears. */
import { expect, test } from 'vitest';
import { rooms } from './kit/rooms';
import { netFun } from './net/netFun';

/**
 * The pattern reaches exactly one folder deep. Modules are evaluated once, so the second test does
 * not register anything again.
 */
const register = () => Promise.all(Object.values(import.meta.glob('./*/register.ts')).map((load) => load()));

// Questions in `kit/rooms.ts` are answered neutrally unless a feature takes them over.

const questions = () =>
  Object.entries(rooms).flatMap(([room, answers]) =>
    Object.entries(answers).map(([name, answer]) => [`${room}.${name}`, answer] as const),
  );

// Must run before the other test: the neutral answers have to be noted before any feature
// registers, or the replaced ones would pass for neutral.
test('a feature answers each question', async () => {
  const neutral = new Map<string, unknown>(questions());
  await register();
  const open = questions().flatMap(([name, answer]) => (neutral.get(name) === answer ? name : []));
  expect(open).toEqual([]);
});

test('nobody waits for a message that goes to the one handler of a feature', async () => {
  await register();
  const sources = import.meta.glob<string>(['./*/**/*.{ts,tsx}', '!./net/proto/*', '!**/*.test.*'], {
    eager: true,
    import: 'default',
    query: '?raw',
  });
  // Matches in the raw source text, skipping a name directly after `decode(`, and keeps those
  // whose number has a handler in `netFun`.
  const deaf = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/(?<!decode\()MsgId\.S2C_(\d+)/g)]
      .filter(([, id]) => netFun.has(Number(id)))
      .map(([name]) => `${file} hears ${name}`),
  );
  expect(deaf, 'its handler tells them by an event of its own').toEqual([]);
});
