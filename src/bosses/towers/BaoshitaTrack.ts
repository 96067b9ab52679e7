import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { askToLeave } from '../../play/travel';
import { LayerManager } from '../../ui/LayerManager';
import { Tracker } from '../trackers/Tracker';
import { Climb, showFreeThrows, TOP, throwsToday } from './climb';

const { BaoShiTaShaiZiDlg, BaoShiTaZhuanPanDlg } = DialogName;
const WHEEL = 50;

/** A floor of the tower of gems. Each one opens the die; halfway up there is the wheel, too. */
export class BaoshitaTrack extends Tracker {
  readonly #ui = this.refs({ txtFloor: Label, txtFree: Label, txtHint: Label, die: Node });
  /** After a login or a lost line nobody knows whether the last throw has taken the player to his floor. */
  #wasAway = true;

  protected override get windows(): readonly string[] {
    return [BaoShiTaShaiZiDlg, BaoShiTaZhuanPanDlg];
  }

  override onLoad(): void {
    super.onLoad();
    this.#ui.txtHint.string = LanguageConst.baoshita_shaizitxt6;
    this.watch(throwsToday, this.#showFree);
    this.hear(EventType.SOCKET_CONNECT, () => {
      this.#wasAway = true;
    });
    this.hear(EventType.THING_RELIVE, (id) => {
      if (id === GlobalData.selfId) Climb.goUp();
    });
    this.hearReply(MsgId.S2C_2193, ({ strValue, intValue: left }) => {
      const floor = Number(strValue);
      const { txtFloor, die } = this.#ui;
      txtFloor.string = `第${strValue}层`;
      die.active = floor < TOP;
      const windows = LayerManager.instance;
      windows.closeDlg(BaoShiTaZhuanPanDlg);
      if (floor === TOP) windows.closeDlg(BaoShiTaShaiZiDlg);
      else windows.showDlg(BaoShiTaShaiZiDlg);
      if (floor === WHEEL) windows.showDlg(BaoShiTaZhuanPanDlg);
      this.countDown(left);
    });
  }
  override onDestroy(): void {
    super.onDestroy();
    Climb.forget();
  }

  override refresh(): void {
    this.#showFree();
    if (this.#wasAway) Climb.goUp();
    this.#wasAway = false;
    NetClient.sendMsg(MsgId.C2S_2193);
  }
  /** Nothing that is still under way takes him back. */
  override onExit(): void {
    askToLeave((mapId) => {
      Climb.stay();
      MapManager.getInstance().leaveMap(mapId);
    });
  }
  /** The answer opens the die again. */
  onDie(): void {
    NetClient.sendMsg(MsgId.C2S_2193);
  }
  #showFree(): void {
    showFreeThrows(this.#ui.txtFree);
  }
}
