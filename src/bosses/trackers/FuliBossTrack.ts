/*
 * Follows the boss of the player's current map and switches between two panels: his state, or the
 * list of those who have hurt him. A refresh looks up the boss by map, empties the list and asks
 * the server for his state. Pushed damage lists then bring up the fighters, and an empty one after
 * a fight leads back to a refresh. The row found last is shared between the steps, so that a late
 * answer about another boss can be told apart. Each fighter's row can start a fight with that
 * player.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { COLOR_CONST } from '../../data/const/colours';
import { AUTOMOVE_TYPE } from '../../data/const/ThingConst';
import { GameUtils } from '../../data/GameUtils';
import { mapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import { Button, isValid, Label, Node } from '../../engine';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { BossInfoResp, DamageInfo } from '../../net/proto/messages';
import { MapManager } from '../../play/MapManager';
import { PlayerControl } from '../../play/PlayerControl';
import { askToLeave } from '../../play/travel';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { MsgManager } from '../../ui/messages/MsgManager';
import { TimerComp } from '../../ui/TimerComp';
import { ThingManager } from '../../world/things/ThingManager';
import { Tracker } from './Tracker';

const { GREEN, RED, WHITE, XH_COLOR } = COLOR_CONST;
/**
 * A function, so that each use reads the player data of that moment and not what was there when
 * the module loaded.
 */
const player = () => GlobalData.playerData;

/** Somebody who has hurt the boss, best first. */
export class HurterRow extends ListItem<DamageInfo & { readonly place: number }> {
  readonly #ui = this.refs({
    txtPlace: Label,
    txtName: Label,
    owns: Node,
    isOfGuild: Node,
    attack: Node,
  });

  override updateByDataSource(): void {
    const { place, name, guishu, hanghui } = this.dataSource!;
    const { txtPlace, txtName, owns, isOfGuild, attack } = this.#ui;
    txtPlace.string = `${place}. `;
    txtName.string = GameUtils.getRealName(name);
    owns.active = guishu === 1;
    // A fighter without a guild is ruled out first; otherwise two empty ids could pass for the
    // same guild.
    isOfGuild.active = !!hanghui && hanghui === player().netData.getString(NET_ATT.net_guild_id);
    // The player cannot attack himself. The name as sent is compared, not the one made for
    // display.
    attack.active = name !== player().origanlName;
  }

  onAttack(): void {
    const thing = ThingManager.instance.getThing(this.dataSource!.playerId);
    // A listed fighter need not be among the things known here, so a missing one gets a refusal of
    // its own. Past this point either there is a thing and no refusal, or there is a text to show.
    const refusal = thing ? MapManager.getInstance().whyNoFoe(thing.getData()) : '没有找到玩家';
    if (!thing || refusal) {
      MsgManager.showErrorText(refusal!);
      return;
    }
    const control = PlayerControl.getInstance();
    control.doThingClick(thing, false);
    control.stopAutoMove();
    control.startAutoFight();
  }
}

/** One boss of the welfare square: how he is, or who fights him. */
export class FuliBossTrack extends Tracker {
  readonly #ui = this.refs({
    txtTitle: Label,
    txtTries: Label,
    info: Node,
    alive: Node,
    dead: Node,
    caption: [Label],
    txtLife: Label,
    txtBack: TimerComp,
    txtOwner: Label,
    list: List,
    btnHelp: Button,
  });
  /**
   * What refresh() found last; replies are checked against it.
   */
  #row: RowOf<'FuLiBossData'> | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.txtBack.init('', '', TimeDisplay.Display_1, null, () => this.refresh());
    // Handed over unbound although it uses `this`, so watch() has to call it on the tracker.
    this.watch([NET_ATT.attr_fuliboss_count], this.#showTries);
    this.hear(MsgId.S2C_2178, (code, reply) => {
      if (code !== 0) return;
      // Copied first, because sort() works in place and would reorder the reply itself.
      const list = [...(reply?.list ?? [])].sort((a, b) => b.damage - a.damage);
      // Must be read before #showFighters(), which sets this same flag from the new list.
      const wasFought = this.#ui.list.node.active;
      this.#showFighters(list);
      // Either he has fallen, or all have gone.
      if (wasFought && !list.length) this.refresh();
    });
  }

  /** The boss of the map on which the player is now. */
  override refresh(): void {
    this.#row = ConfigManager.getData(DataFileName.FuLiBossData, player().curMapId);
    // Kept in a local, so that the reply below still knows which row it was asked for.
    const row = this.#row;
    this.#showTries();
    // An empty list brings the info panel back while the answer is on its way.
    this.#showFighters([]);
    const monster = row && ConfigManager.getData(DataFileName.MonsterData, row.monsterIds);
    if (!monster) return;
    const { txtTitle, info } = this.#ui;
    txtTitle.string = monster.name;
    NetClient.ask(
      MsgId.C2S_2171,
      { strValue: row.bossId },
      (reply) => {
        // Dropped if the tracker is gone or a later refresh() has moved on to another boss.
        if (isValid(this) && row === this.#row) this.#showBoss(reply, row.reliveTime, monster.maxHp);
      },
      (code) => {
        // Without an answer there is no state to show; the next call of #showFighters() with an
        // empty list shows the panel again.
        if (code !== 0 && isValid(this)) info.active = false;
      },
    );
  }

  #showTries(): void {
    const left = player().getNetNumber(NET_ATT.attr_fuliboss_count);
    this.#ui.txtTries.string = `bosss剩余挑战次数：${left}/3`;
  }

  /**
   * Places are counted from the order given, so the list must come sorted. Just one of the two
   * panels is visible afterwards.
   */
  #showFighters(list: readonly DamageInfo[]): void {
    this.#ui.list.setData(list.map((one, i) => ({ ...one, place: i + 1 })));
    this.#ui.list.node.active = list.length > 0;
    this.#ui.info.active = !list.length;
  }

  /**
   * `minutes` is the usual wait from the table, while `reliveTime` is what is left for this boss,
   * in seconds; above 0 he is dead.
   */
  #showBoss({ reliveTime, curHp, guishu }: BossInfoResp, minutes: number, maxHp: number): void {
    const { alive, dead, caption, txtLife, txtBack, txtOwner } = this.#ui;
    const isDead = reliveTime > 0;
    alive.active = !isDead;
    dead.active = isDead;
    // Stopped before the text is set, or a countdown still running would write over it. A dead
    // boss then starts a new one in its place.
    txtBack.stop();
    txtBack.lbTime!.string = `${minutes}分钟`;
    if (isDead) txtBack.startTimer(reliveTime * 1000);
    // Rounded up, so that a boss who is barely alive does not read 0%: 1 of 1000 gives 1%.
    txtLife.string = isDead ? '已死亡' : `${Math.ceil((curHp / maxHp) * 100)}%`;
    txtOwner.string = guishu ? GameUtils.getRealName(guishu) : '无';
    txtLife.color = isDead ? RED : GREEN;
    txtBack.lbTime!.color = txtLife.color;
    caption.forEach((label, i) => {
      label.color = isDead ? XH_COLOR : i ? WHITE : GREEN;
    });
  }

  override onExit(): void {
    askToLeave(() => NetClient.sendMsg(MsgId.C2S_181));
  }
  onHelp(): void {
    const called = () => MsgManager.showSuccess('已向帮会成员发起协助');
    this.ask(MsgId.C2S_2172, null, called, this.#ui.btnHelp);
  }
  onAttack(): void {
    const { curMapId } = player();
    // A map without a row or without points gives no spot, and the press does nothing.
    const spot = mapRow(curMapId)?.hangupPoints?.[0];
    if (!spot) return;
    const fight = { cmd: 'autofight' };
    PlayerControl.getInstance().startAutoMove(curMapId, spot[0]!, spot[1]!, AUTOMOVE_TYPE.move_to_pos, fight);
  }
}
