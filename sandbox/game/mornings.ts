/** A new day: somebody has left a letter, and rivals have not slept either. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { today } from '../clock';
import { SETS } from '../tables/EquipsData';
import { perRole } from '../world';
import type { Bot } from '../world/Bot';
import { everyMorning } from './events';
import { send } from './mail';
import { botsOf } from './people';
import { uselessTo } from './worth';

/** Seven letters, then the first again. */
const GIFTS: readonly (readonly (readonly [id: string, count: number])[])[] = [
  [
    ['221502', 2],
    ['280601', 100],
  ],
  [
    ['243002', 20],
    ['243003', 50],
  ],
  [['251601', 30]],
  [
    ['221502', 3],
    ['280601', 200],
  ],
  [['220901', 3]],
  [
    ['251401', 20],
    ['310002', 2],
  ],
  [
    ['280601', 500],
    ['251402', 10],
  ],
];

const letters = perRole(() => ({ next: 0 }));
/** The next one with something of which he has some use, if there is any. */
everyMorning((role) => {
  const { next } = letters(role);
  const days = GIFTS.map((_, i) => (next + i) % GIFTS.length);
  const day = days.find((one) => GIFTS[one]!.some(([id]) => !uselessTo(role, id)));
  if (day === undefined) return;
  letters(role).next = day + 1;
  send(role, `morning${day + 1}`, [], { items: GIFTS[day]! });
});

/** Levels that others gain in a day, up to a highest one. */
const [RISE, HIGHEST] = [4, 110];
const begun = today();

function grow(bot: Bot): void {
  const lv = Math.min(bot.plan.lv + RISE * (today() - begun), HIGHEST);
  if (lv <= bot.main.lv) return;
  const { id } = SETS.findLast(({ needLv }) => needLv <= lv)!;
  bot.set(NET_ATT.net_level, lv);
  for (const piece of [`00${1 + bot.main.vocation}`, '011']) bot.wear(`E${id}${piece}`);
  bot.strengthen();
  bot.refill();
}
everyMorning(({ map: { world } }) => {
  for (const bot of botsOf(world)) grow(bot);
});
