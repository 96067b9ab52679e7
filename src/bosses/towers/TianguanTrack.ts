/*
 * Follows the player through one floor of the vault. refresh finds the floor by the current map,
 * sets the buttons and asks for the time left; the result message then records the progress and
 * opens the window to the next floor. #floor is the shared state: the result handler and the key
 * count both read it, so it must be set by refresh first. Drops are picked up a second after they
 * appear.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { ThingType } from '../../data/const/ThingConst';
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { Label, Node } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { EventType } from '../../kit/EventType';
import { MsgId } from '../../net/proto/MsgId';
import { PickManager } from '../../play/PickManager';
import { PlayerControl } from '../../play/PlayerControl';
import { SkillControl } from '../../skills/SkillControl';
import { LayerManager } from '../../ui/LayerManager';
import { ThingManager } from '../../world/things/ThingManager';
import { Tracker } from '../trackers/Tracker';
import { cleared, type Floor, floorAt, keyOf } from './vault';

const { TianGuanDlg, TianGuanPopDlg, TianGuanRewardDlg } = DialogName;
/**
 * Comes in place of a floor index when the vault begins again from the first floor.
 */
const RESET = -1;

/** A floor of the vault of heaven; what falls there is picked up by itself. */
export class TianguanTrack extends Tracker {
  readonly #ui = this.refs({ txtFloor: Label, txtKeys: Label, attack: Node, next: Node });
  /**
   * Null on a map that belongs to no floor; readers then fall back to 0.
   */
  #floor: Floor | null = null;

  protected override get windows(): readonly string[] {
    return [TianGuanPopDlg, TianGuanRewardDlg];
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#showKeys);
    // Each waits until it has fallen.
    this.hear(EventType.DROP_ITEM_ADDED, () => this.scheduleOnce(() => pickUp(), 1));
    this.hearReply(MsgId.S2C_1046, ({ result, index, list }) => {
      const floor = this.#floor?.index ?? 0;
      const { attack, next } = this.#ui;
      // Written before the window opens, because that window reads cleared() to find the next
      // floor. After floor 7 it becomes 7 and floor 8 is offered; after RESET it becomes 0.
      if (result === 1) GlobalData.setPlayerValue(NET_ATT.attr_tower_floor, index === RESET ? 0 : floor);
      // Set for any result, whereas the progress and the window need result 1.
      next.active = floorAt(floor + 1) !== null;
      attack.active = false;
      if (result !== 1) return;
      // The list may be empty; items is then undefined and the window shows no prize. isSet 0
      // tells it that the vault begins anew.
      const opened = { items: list[0], isSet: index === RESET ? 0 : 1 };
      LayerManager.instance.showDlg(TianGuanPopDlg, opened);
    });
  }

  override refresh(): void {
    LayerManager.instance.closeDlg(TianGuanDlg);
    // Looked up again on each refresh, since the buttons, the text and the keys below depend on
    // it.
    this.#floor = ConfigManager.getTianguanDataByMapId(GlobalData.playerData.curMapId);
    const { txtFloor, attack, next } = this.#ui;
    const { index = 0 } = this.#floor ?? {};
    txtFloor.string = index ? `第${index}层` : '';
    // Whoever comes back may have cleared it before.
    attack.active = cleared() < index;
    // Fighting and going on exclude each other: the way on appears only when this floor is cleared
    // and the table has another.
    next.active = !attack.active && floorAt(index + 1) !== null;
    this.#showKeys();
    // The server answers in seconds, the countdown takes milliseconds: 90 becomes 90000.
    this.ask(MsgId.C2S_1045, null, ({ intValue: seconds }) => this.countDown(seconds * 1000));
  }
  #showKeys(): void {
    // Counts the keys for the present floor, not for the next. Without a floor it shows 0.
    const key = this.#floor && keyOf(this.#floor).id;
    this.#ui.txtKeys.string = key ? ItemManager.getAllItemCountById(key) : 0;
  }

  onAttack(): void {
    // Reset before the skill is used, so that the last click no longer counts. Auto fight starts
    // only if the call reports success.
    SkillControl.lastClickSkill = 0;
    if (SkillControl.manaulUseSkill()) PlayerControl.getInstance().startAutoFight();
  }
  onNext(): void {
    // Opened without data, so the window shows no prize and only asks about the next floor.
    LayerManager.instance.showDlg(TianGuanPopDlg);
  }
  onPrizes(): void {
    LayerManager.instance.showOrHideDlg(TianGuanRewardDlg);
  }
}

function pickUp(): void {
  // Takes all items around at that moment and not just the one that set off the timer, so drops
  // that fell together go out in one request.
  const drops = ThingManager.instance.getAroundThings(ThingType.THING_ITEM);
  PickManager.sendPickUpItem(drops.map(({ id }) => id));
}
