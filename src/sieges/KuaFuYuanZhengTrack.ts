import { type Lair, lairOf, State } from '../bosses/lists/lairs';
import { Tracker } from '../bosses/trackers/Tracker';
import { greenIf } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label } from '../engine';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Str2Msg } from '../net/proto/messages';
import { List } from '../ui/List';
import { PopManager } from '../ui/pop/PopManager';
import { goToHerald } from './Leagues';

const SIGN_UP = 'hd_kfshachengbm';
/** What the server answers to whether the guild has signed up. */
const [NOT_SIGNED_UP, WITHOUT_LEAGUE] = [0, 1];

/** "-1" is awake, above 0 are the milliseconds until he is back. Those who come at fixed hours may not be there yet. */
const stateOf = (rest: number, isTimed: boolean) =>
  rest > 0 ? State.resting : isTimed && rest !== -1 ? State.absent : State.awake;
const lairsOf = (list: readonly Str2Msg[], isTimed: boolean): Lair[] =>
  list
    .map(({ strValue: id, strValue2: rest }) => lairOf(id, stateOf(Number(rest), isTimed), Number(rest)))
    .sort((a, b) => a.order - b.order);

/**
 * Of what he has been reminded in this login. Once is enough: whoever comes back to life on this map, or is thrown across it,
 * is in the middle of a fight.
 */
const reminded = new WeakMap<object, Set<number>>();

/** The bosses of the map on which servers meet. */
export class KuaFuYuanZhengTrack extends Tracker {
  readonly #ui = this.refs({ txtBosses: Label, txtKings: Label, listBoss: List, listTimed: List });

  override onLoad(): void {
    super.onLoad();
    const { txtBosses, txtKings, listBoss, listTimed } = this.#ui;
    this.hearReply(MsgId.S2C_1554, ({ bossCount, BigBossCount, monsters, timeMonsters }) => {
      this.#count(txtBosses, bossCount);
      this.#count(txtKings, BigBossCount);
      if (monsters.length) listBoss.setData(lairsOf(monsters, false));
      if (timeMonsters.length) listTimed.setData(lairsOf(timeMonsters, true));
    });
    this.hearReply(MsgId.S2C_1562, ({ intValue }) => this.#remind(intValue));
    this.askWhenFallen((id) => [...listBoss.dataList, ...listTimed.dataList].some((lair) => lair.id === id));
  }

  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_1554);
    if (rooms.activities.activeIsOpen(SIGN_UP)) NetClient.sendMsg(MsgId.C2S_1562);
  }

  #count(label: Label, count: number): void {
    if (count === -1) return;
    label.string = count;
    label.color = greenIf(count > 0);
  }

  #remind(state: number): void {
    const known = reminded.get(GlobalData.playerData) ?? new Set();
    if (known.has(state) || !rooms.activities.activeIsOpen(SIGN_UP)) return;
    reminded.set(GlobalData.playerData, known.add(state));
    if (state === NOT_SIGNED_UP) PopManager.showPop(LanguageConst.txt_sbk_pop1, null, null, { btnNum: 1 });
    if (state === WITHOUT_LEAGUE) {
      this.question(LanguageConst.txt_sbk_pop2, () => goToHerald(true), {
        okStr: '去报名',
        cancelStr: '取消',
      });
    }
  }
}
