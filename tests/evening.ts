/**
 * A newcomer's first evenings, minute by minute: `npm test -- evening --silent=false` prints them. Each job has a test file
 * of its own, so that they pass side by side.
 */
import { expect, test } from 'vitest';
import { TASK_TYPE } from '#src/data/const/tasks';
import { SysOpenManager } from '#src/ui/opening/SysOpenManager';
import { beginStory } from '../sandbox/game/tasks';
import { startSandbox } from '../sandbox/server';
import { row } from '../sandbox/tables';
import { Role } from '../sandbox/world';
import { witness } from '../sandbox/world/deeds';
import { enter } from './client';
import { joinLines, tick, unseen } from './lockstep';
import { Newcomer } from './newcomer';

/** Minutes until there is something new, and until level 50: people who read and look around take twice as long. */
const [WAIT, EVENING] = [15, 75];
const GOAL = 60;

interface News {
  readonly minute: number;
  /** Since the last. */
  readonly wait: number;
  readonly lv: number;
  readonly what: readonly string[];
}

const STORY: readonly number[] = [TASK_TYPE.TASK_MAINLINE, TASK_TYPE.TASK_BRANCH];
const isStory = (id: string) => STORY.includes(row('TaskData', id)!.type);

const beaten = new Set<string>();
witness((_role, deed, id) => deed === 'kill' && beaten.add(id));

/** Lines of the story, places, foes and windows that he knows. */
const known = ({ tasks, map }: Role): string[] => [
  ...tasks.finishTasks.filter(isStory).map((id) => `${id} ${row('TaskData', id)!.name}`),
  `到达${map.row.name}`,
  ...[...beaten].map((id) => `击败${row('MonsterData', id)!.name}`),
  ...SysOpenManager.instance.hasOpensSys.map(({ name }) => `开放${name}`),
];

/** From the first login to the last level, or until he has waited too long for something new. */
async function play(name: string, job: number): Promise<News[]> {
  const { game, url, close } = await startSandbox({ alive: false });
  const role = new Role(name, job, 1);
  beginStory(role);
  game.account(name).roles.push(role);
  enter(url, name, unseen);
  joinLines(game);

  const newcomer = new Newcomer(role);
  const old = new Set<string>();
  const news: News[] = [];
  for (let wait = 0; wait < WAIT && (news.at(-1)?.lv ?? 0) < GOAL; ) {
    for (const end = game.world.now + 1000; game.world.now < end; ) await tick(game);
    newcomer.look();
    const minute = game.world.now / 60_000;
    wait = minute - (news.at(-1)?.minute ?? 0);
    const what = role.map ? known(role).filter((one) => !old.has(one)) : [];
    for (const one of what) old.add(one);
    if (what.length || wait >= WAIT) news.push({ minute, wait, lv: role.main.lv, what });
  }
  await close();
  return news;
}

export const testEvenings = (name: string, job: number): void =>
  test(`up to level ${GOAL} a ${name} soon finds a new line, place, foe or window`, async () => {
    const news = await play(name, job);
    const lines = news.map(({ minute, wait, lv, what }) =>
      [minute.toFixed(1).padStart(5), `+${wait.toFixed(1)}`.padStart(5), `${lv}级`, ...what].join('  '),
    );
    console.log(['minute, since the last, level, what is new', ...lines].join('\n'));
    expect(news.filter(({ wait }) => wait >= WAIT)).toEqual([]);
    expect(news.find(({ lv }) => lv >= 50)?.minute).toBeLessThan(EVENING);
  });
