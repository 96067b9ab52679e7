/** Questions in `kit/rooms.ts` are answered neutrally, and replies of `net/builtIn.ts` dropped, unless a feature takes them over. */
import { expect, test } from 'vitest';
import { rooms } from './kit/rooms';
import { BUILT_IN } from './net/builtIn';
import { netFun } from './net/netFun';

const questions = () =>
  Object.entries(rooms).flatMap(([room, answers]) =>
    Object.entries(answers).map(([name, answer]) => [`${room}.${name}`, answer] as const),
  );

test('a feature answers each question and handles each reply', async () => {
  const neutral = new Map<string, unknown>(questions());
  await Promise.all(Object.values(import.meta.glob('./*/register.ts')).map((load) => load()));
  const open = [
    ...questions().flatMap(([name, answer]) => (neutral.get(name) === answer ? name : [])),
    ...[...BUILT_IN].filter((id) => !netFun.has(id)),
  ];
  expect(open).toEqual([]);
});
