/**
 * Questions in `kit/rooms.ts` are answered neutrally, and replies of `net/builtIn.ts` are dropped, until their feature
 * comes. Once it is there, it must take them over: otherwise half of a rule can stay unnoticed.
 */
import { expect, test } from 'vitest';
import { rooms } from './kit/rooms';
import { BUILT_IN, type BuiltInId } from './net/builtIn';
import { netFun } from './net/netFun';
import { windowRows } from './ui/windows';

type Rooms = typeof rooms;
type Question = { [Name in keyof Rooms]: `${Name}.${keyof Rooms[Name] & string}` }[keyof Rooms];

/** Who will take them over: a class by the name of its file, or a window. */
const waiting: Record<string, readonly (Question | BuiltInId)[]> = {
  // Growth
};

const classes = new Set(
  Object.keys(import.meta.glob('./*/**/*.ts')).map((file) => file.replace(/^.*\/|\.ts$/g, '')),
);
const prefabs = import.meta.glob('../resources/prefab/**/*.tsx');
const isThere = (name: string) =>
  classes.has(name) || `../resources/prefab/${windowRows.get(name)?.path}.tsx` in prefabs;

const questions = () =>
  Object.entries(rooms).flatMap(([room, answers]) =>
    Object.entries(answers).map(([name, answer]) => [`${room}.${name}`, answer] as const),
  );

test('a feature that is there answers its questions and handles its replies', async () => {
  const neutral = new Map(questions());
  await Promise.all(Object.values(import.meta.glob('./*/register.ts')).map((load) => load()));
  const open = [
    ...questions().flatMap(([name, answer]) => (neutral.get(name) === answer ? name : [])),
    ...[...BUILT_IN].filter((id) => !netFun.has(id)),
  ];
  const ownerOf = (duty: string | number) =>
    Object.keys(waiting).find((name) => (waiting[name] as readonly unknown[]).includes(duty));
  const gaps = open.flatMap((duty) => {
    const owner = ownerOf(duty);
    if (!owner) return `${duty}: nobody takes it over, and no coming feature is named for it above`;
    return isThere(owner) ? `${duty}: ${owner} is there and should take it over` : [];
  });
  expect(gaps).toEqual([]);
  const taken = Object.values(waiting)
    .flat()
    .filter((duty) => !open.includes(duty));
  expect(taken, 'taken over by now: these need no row any more').toEqual([]);
}, 60_000);
