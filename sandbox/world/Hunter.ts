import { NET_ATT } from '#src/data/attr/NetAtt';
import { Bot } from './Bot';
import type { Fighter } from './Fighter';

/** Name, job and sex. */
// biome-ignore format: a table
const PEOPLE = [
  ['赵云歌', 0, 1], ['白芷', 1, 0], ['秦无衣', 0, 1], ['顾长风', 2, 1], ['花解语', 1, 0], ['燕归来', 0, 0], ['莫问尘', 2, 1],
] as const;

interface Origin {
  readonly mapId: string;
  readonly lv: number;
  /** Where it stands when nobody is to be fought. */
  readonly x: number;
  readonly y: number;
  readonly name?: string;
  readonly guild?: string;
  /** The number of the server from which it has come. */
  readonly server?: number;
}

/**
 * Goes after every boss of its map, like a player of that level. The number says who it is. Where nobody plays there is a
 * truce: bosses stand there for whoever comes.
 */
export class Hunter extends Bot {
  protected override readonly range: number = 60;
  protected override readonly force: number;

  constructor({ mapId, lv, x, y, name, guild = '', server }: Origin, number: number) {
    const [own, job, sex] = PEOPLE[(Number(mapId) + number) % PEOPLE.length]!;
    const set = lv >= 90 ? 7 : lv >= 65 ? 4 : lv >= 50 ? 6 : 3;
    super({
      mapId,
      job,
      sex,
      lv,
      guild,
      name: name ?? own,
      titles: [],
      weapon: `E${set}00${job + 1}`,
      clothes: `E${set}011`,
      stops: [
        [x - 3, y + 3],
        [x + 3, y + 2],
        [x, y + 4],
      ],
    });
    this.force = 0.6 + 0.1 * (number % 3);
    if (!server) return;
    Object.assign(this.main, { serverId: `${server}`, name: `all_s${server}.${this.plan.name}` });
    // Each server has its league: whoever has none, or another one, may strike it.
    this.set(NET_ATT.attr_kf_lm_id, `s${server}`);
  }

  override get isSpared(): boolean {
    return super.isSpared || !this.map.players.size;
  }
  protected override mayFight(_foe: Fighter): boolean {
    return this.map.players.size > 0;
  }
  protected override notice(): Fighter | null {
    return this.map.lairs.find(({ isAwake, boss }) => isAwake && this.mayFight(boss))?.boss ?? null;
  }
}
