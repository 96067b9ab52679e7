/*
 * Follows the fight for areas: who holds each, the player's honour and the time left. refresh
 * sends C2S_2102, and the reply goes into Territories first, whose goalIn and isOwn are asked
 * later, then into the clock and the list. A press on a row walks the player to an altar with an
 * order to fight. Choosing a target opens or closes the dialog with the altar's skills, which also
 * goes when the panel is disabled.
 */
import { Tracker } from '../bosses/trackers/Tracker';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST } from '../data/const/colours';
import { AUTOMOVE_TYPE } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { textOf } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlayerControl } from '../play/PlayerControl';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { running } from '../ui/running';
import { TimerComp } from '../ui/TimerComp';
import { type Area, Territories } from './Territories';

/** Milliseconds before the end from which on the time is red. */
const LAST_MINUTES = 300_000;
/** The lowest post in a guild that may use its altars. */
const LOWEST = 5;
const { YELLOW, RED, GREEN } = COLOR_CONST;

/** Who holds an area; a press leads to one of its altars. */
export class AreaRow extends ListItem<Area> {
  readonly #ui = this.refs({ txtName: Label, txtHolder: Label, qiangduo: Node });

  override updateByDataSource(): void {
    const { intValue: area, intValue2: isOpen, strValue2: holder } = this.dataSource!;
    const { txtName, txtHolder, qiangduo } = this.#ui;
    txtName.string = textOf(`lingtu_${area}`);
    // Three cases: a closed area is 未开启 in red, an open one without a holder 无归属 in green, and an
    // open one with a holder shows the clipped name in yellow.
    txtHolder.string = isOpen ? GameUtils.clipName(holder) || '无归属' : '未开启';
    txtHolder.color = isOpen ? (holder ? YELLOW : GREEN) : RED;
    qiangduo.active = isOpen === 1;
    // Switches off the button on the row's own node as well, so a closed area gives no way to
    // press.
    this.getComponent(Button)!.interactable = isOpen === 1;
  }

  onSeize(): void {
    const altar = Territories.goalIn(this.dataSource!.intValue);
    const monster = altar && ConfigManager.getData(DataFileName.MonsterData, altar.id);
    const [x, y] = monster?.referPoints?.[0] ?? [];
    // No altar, no monster data or no reference point: the press does nothing. The coordinates are
    // compared with undefined because 0 is a valid one.
    if (!monster || x === undefined || y === undefined) return;
    const fight = { cmd: 'autofight' };
    PlayerControl.startAutoMoveToMap(monster.mapId, x, y, AUTOMOVE_TYPE.move_to_pos, fight);
  }
}

export class LingtuzhengduoTrack extends Tracker {
  readonly #ui = this.refs({ list: List, txtHonour: Label, timer: TimerComp });

  override onLoad(): void {
    super.onLoad();
    const { timer } = this.#ui;
    // Only ever turns the time red: 299 999 ms does, 300 000 does not yet. The way back to yellow
    // is in the reply handler below.
    const redden = (ms: number) => {
      if (ms < LAST_MINUTES) timer.lbTime!.color = RED;
    };
    timer.init('{0}', '00:00:00', TimeDisplay.Display_2, redden);
    this.hear(EventType.CHANGE_TARGET, this.#chooseAltar);
    this.hearReply(MsgId.S2C_2102, (state) => {
      Territories.learn(state);
      // Without this a time that was red once would stay red after a reply that brings more time.
      timer.lbTime!.color = YELLOW;
      // The message gives seconds and the clock takes milliseconds: 90 becomes 90 000.
      this.countDown(state.time * 1000);
      this.#ui.list.setData(state.dataMsg);
      this.#ui.txtHonour.string = state.honorNum;
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_2102);
  }

  onDisable(): void {
    running.windows?.closeDlg(DialogName.JitanSkillDlg);
  }

  /** An altar of the own guild offers what it can do. */
  #chooseAltar(target?: { readonly templateId: string }): void {
    // Larger numbers are lower posts: 5 passes, 6 ends here. A lost target skips this test, so
    // that it still closes the dialog below.
    if (target && GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title) > LOWEST) return;
    const altar = target && ConfigManager.getData(DataFileName.JitanData, target.templateId);
    // Anything but an altar of the own guild closes the dialog: a monster, an altar of others, or
    // no target at all.
    if (altar && Territories.isOwn(altar.id)) LayerManager.instance.showDlg(DialogName.JitanSkillDlg, altar);
    else LayerManager.instance.closeDlg(DialogName.JitanSkillDlg);
  }
}
