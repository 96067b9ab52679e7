/** The story among all that may happen to a newcomer who only takes what he is offered. */
import { expect, test, vi } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { DialogName } from '#src/data/DialogName';
import { LayerManager } from '#src/ui/LayerManager';
import { MsgManager } from '#src/ui/messages/MsgManager';
import { enter, me, PlayerControl } from '../../tests/client';
import { joinLines, tick, unseen } from '../../tests/lockstep';
import { Newcomer } from '../../tests/newcomer';
import { comeBackAlone } from '../../tests/rough';
import { startSandbox } from '../server';
import { Role } from '../world';
import { hurt, showCast } from '../world/blows';
import { Drop } from '../world/Drop';
import { Monster } from '../world/Monster';
import { beginStory } from './tasks';

/** Seconds for which he may stand there without a word; after which something happens again, if the story has gone on. */
const [PATIENCE, PAUSE, MOST] = [90, 20, 60 * 60];
/** From then on only he can do what is asked. */
const BY_ITSELF = 'TZ016';
/**
 * Doubles as the mark by which `sell` finds what `fill` put in.
 */
const JUNK = 'E1011';
const { packge } = ItemIndex;

const role = new Role('newcomer', 0, 1);
const windows = () => LayerManager.instance;

/**
 * Needs a living monster among those he sees, since the blow must come from one; with none there,
 * or when he is dead already, nothing happens, though the event still counts as happened. What
 * `hurt` returns is handed to `showCast` as the only actor struck.
 */
function strike(damage: number): void {
  const by = [...role.seen].find((one): one is Monster => one instanceof Monster && !one.isDead);
  if (!by || role.isDead) return;
  const actors = [hurt(role, damage, by)];
  showCast(by, { skillId: 10_000_001, dir: 0, targetX: role.x, targetY: role.y, actors });
}
function fill(): void {
  // Only empty slots get junk, so what he carries already stays where it is.
  for (let slot = 0; slot < role.sizeOf(packge); slot++)
    if (!role.items.at(packge, slot)) role.items.add({ id: JUNK, currentIndexY: slot });
  role.tellItems();
}
function sell(): void {
  for (const item of role.items.in(packge).filter(({ id }) => id === JUNK)) role.items.setCount(item, 0);
  role.tellItems();
  windows().closeDlg(DialogName.CommonPop);
}

/** What happens, and what he does about it after a while. */
const events: readonly (readonly [what: string, begin: () => void, end?: () => void])[] = [
  ['stands still', () => PlayerControl.getInstance().stopMoveAndFight()],
  ['closes what is open', () => void windows().closeDlgByESC()],
  ['has a full bag', fill, sell],
  ['finds what is not his', () => void new Drop(role.map, role, '210001', 1, 'somebody')],
  ['dies', () => strike(role.hp)],
  ['reads', () => windows().showDlg(DialogName.BagDlg), () => windows().closeDlg(DialogName.BagDlg)],
  ['loses his line', () => role.session!.kill()],
  ['is struck', () => strike(role.maxHp / 20)],
];

test('whatever happens, the story goes on, or he is told what it waits for', async () => {
  const { game, url, close } = await startSandbox({ alive: false });
  beginStory(role);
  game.account('newcomer').roles.push(role);
  enter(url, 'newcomer', unseen);
  comeBackAlone();
  joinLines(game);
  const told = vi.spyOn(MsgManager, 'showMsg');
  const newcomer = new Newcomer(role);
  const happened: string[] = [];
  // `end` does nothing until there has been an event, and the empty `story` differs from any
  // serialised tasks, so the first event waits for the pause alone.
  let [last, story, rests, pause, end] = ['', '', 0, 0, () => {}];

  for (let second = 0; second < MOST && !role.tasks.finishTasks.includes(BY_ITSELF); second++) {
    // Each turn of the loop lasts a second of the world's clock, not of real time, so `MOST`
    // limits the story to about an hour of game time.
    for (const until = game.world.now + 1000; game.world.now < until; ) await tick(game);
    // Seconds without a line or a figure use up `MOST`, but count neither as rest nor as pause.
    if (!me() || !role.session) continue;
    newcomer.accept();
    const { x, y, hp, main } = role;
    const tasks = JSON.stringify(role.tasks.acceptTasks);
    const now = [x, y, hp, main.currExp, tasks, told.mock.calls.length].join();
    // A single difference in place, life, experience, tasks or number of messages starts the count
    // anew, and so does an open text that he is reading.
    rests = now === last && !windows().isReading() ? rests + 1 : 0;
    last = now;
    expect(rests, happened.join(', ')).toBeLessThan(PATIENCE);
    // The count runs on past `PAUSE`, so testing for equality lets `end` run just once for an
    // event.
    if (++pause === PAUSE) end();
    // The next event needs both 20 counted seconds and tasks that have changed since the last one
    // began. After all eight the first comes round again.
    if (pause < PAUSE || tasks === story) continue;
    const [name, begin, after = () => {}] = events[happened.length % events.length]!;
    happened.push(name);
    begin();
    // `tasks` was read before `begin` ran, so a change that the event itself makes counts as the
    // story going on.
    [story, pause, end] = [tasks, 0, after];
  }
  // The loop also ends when the time is up, so reaching the end of the story must be checked
  // separately.
  expect(role.tasks.finishTasks).toContain(BY_ITSELF);
  expect(happened.length).toBeGreaterThanOrEqual(events.length);
  await close();
});
