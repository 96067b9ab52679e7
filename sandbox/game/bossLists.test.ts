/** What lists and pages about bosses promise falls there, or comes by letter. */
import { expect, test } from 'vitest';
import { MsgId } from '#src/net/proto/MsgId';
import { BOSSES } from '../bosses';
import { skipToTomorrow } from '../clock';
import { row, rows } from '../tables';
import { Bot } from '../world/Bot';
import { hurt } from '../world/blows';
import { Drop } from '../world/Drop';
import { Monster } from '../world/Monster';
import { hold } from './battles';
import { presence } from './events';
import { answer, begin } from './headless';

/**
 * The fourth part names an event that the test has to hold itself. Where it is left out, stepping
 * the world is enough to bring the bosses.
 */
type Pledge = readonly [name: string, maps: readonly string[], promised: readonly string[], event?: string];

const ids = (pairs: readonly (readonly string[])[] | null) => (pairs ?? []).map(([id]) => id!);
const shownFor = (event: string) => row('ActivityData', event)!.fbInfoPanelItems!;
/**
 * Taken by position: the first row is skipped, the second and third give the loot of the garden.
 * Another order of rows changes what is expected of it.
 */
const [, leaders, lords] = rows('HaidaoData').map(({ loot }) => ids(loot));

const promises: readonly Pledge[] = [
  ...rows('BossgroupData').flatMap(({ id, bossName, rewardItem }): Pledge[] => {
    // A group with a reward but no entry in `BOSSES` gets an empty list of maps. Nothing is fought
    // for it then, so its promises stay missing and the test fails.
    const maps = BOSSES.filter(({ group }) => group === id).map(({ map }) => map);
    return rewardItem ? [[bossName, maps, rewardItem]] : [];
  }),
  ...rows('FuLiBossData').map(
    ({ mapId, reward }): Pledge => [row('MapData', mapId)!.name, [mapId], ids(reward)],
  ),
  ['世外桃源', ['6011'], [...leaders!, ...lords!]],
  ['帮会禁地', ['6251'], rows('FamilyBossRewardCfg').at(-1)!.reward!],
  ['帮会首领', ['6251'], shownFor('hd_jindi'), 'hd_jindi'],
  ['群雄讨魔', ['6041'], shownFor('hd_shijie')],
  ['黄金树', ['6271'], shownFor('hd_jinshu')],
  ['魔龙来袭', ['6261'], shownFor('hd_molong')],
  ['跨服远征', ['6210'], shownFor('hd_kfboss'), 'hd_kfboss'],
];

test.for(promises)('%s', ([, maps, promised, event]) => {
  const { world, role } = begin();
  const missing = new Set(promised);
  const fight = () => {
    // The list is copied because bots are taken off the map while it is walked. Drops are looked
    // for in a second walk, after all the blows have fallen.
    for (const actor of [...role.map.actors.values()]) {
      if (actor instanceof Bot) role.map.remove(actor);
      if (actor instanceof Monster && !actor.isDead) hurt(actor, actor.hp, role);
    }
    for (const actor of role.map.actors.values()) if (actor instanceof Drop) missing.delete(actor.itemId);
    for (const { id: strValue } of answer(role, MsgId.C2S_404).list) {
      for (const { id } of answer(role, MsgId.C2S_405, { strValue }).itemList) missing.delete(id);
    }
  };
  // A Set holds what is missing, so one find of each item is enough, whatever the amount. It is
  // checked between days: a day that has begun visits all its maps, with 25 rounds of blows on
  // each (seconds 0, 10 and so on to 240).
  for (let day = 0; day < 20 && missing.size; day++) {
    presence(role, true);
    for (const map of maps) {
      world.enter(role, map);
      if (event) hold(world, event, 600_000);
      for (let second = 0; second < 250; second++) {
        world.step(1000);
        if (second % 10 === 0) fight();
      }
    }
    skipToTomorrow();
  }
  expect([...missing]).toEqual([]);
});

test.each(rows('YWbossData'))('$nameurl: $level', ({ level, monsterIds }) => {
  const levels = monsterIds!.map((id) => row('MonsterData', id)!.lv).sort((a, b) => a - b);
  // The numbers are compared in the order of the text, while the levels are sorted. Monsters of
  // level 80, 60 and 60 need a text that says 60, 60, 80, with the repeated level written twice.
  expect(level.match(/\d+/g)!.map(Number)).toEqual(levels);
});
