/** What a newcomer gets to see, minute by minute. A client has one of everything, so a second one is a second import. */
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

/** From the first login to a level, or until he has waited so many minutes for something new. */
export async function play(name: string, job: number, goal: number, patience: number): Promise<News[]> {
  const { game, url, close } = await startSandbox({ alive: false });
  const role = new Role(name, job, 1);
  beginStory(role);
  game.account(name).roles.push(role);
  enter(url, name, unseen);
  joinLines(game);

  const newcomer = new Newcomer(role);
  const old = new Set<string>();
  const news: News[] = [];
  for (let wait = 0; wait < patience && (news.at(-1)?.lv ?? 0) < goal; ) {
    for (const end = game.world.now + 1000; game.world.now < end; ) await tick(game);
    newcomer.look();
    const minute = game.world.now / 60_000;
    wait = minute - (news.at(-1)?.minute ?? 0);
    const what = role.map ? known(role).filter((one) => !old.has(one)) : [];
    for (const one of what) old.add(one);
    if (what.length || wait >= patience) news.push({ minute, wait, lv: role.main.lv, what });
  }
  await close();
  return news;
}
