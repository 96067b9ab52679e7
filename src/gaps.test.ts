/** Questions in `kit/rooms.ts` are answered neutrally unless a feature takes them over. */
import { expect, test } from 'vitest';
import { rooms } from './kit/rooms';

const questions = () =>
  Object.entries(rooms).flatMap(([room, answers]) =>
    Object.entries(answers).map(([name, answer]) => [`${room}.${name}`, answer] as const),
  );

test('a feature answers each question', async () => {
  const neutral = new Map<string, unknown>(questions());
  await Promise.all(Object.values(import.meta.glob('./*/register.ts')).map((load) => load()));
  const open = questions().flatMap(([name, answer]) => (neutral.get(name) === answer ? name : []));
  expect(open).toEqual([]);
});
