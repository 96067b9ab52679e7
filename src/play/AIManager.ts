import type { Actor } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import type { NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { ItemConst } from '../data/const/items';
import { MsgType } from '../data/const/messages';
import { AUTOMOVE_TYPE, ThingType } from '../data/const/ThingConst';
import { VipPermission } from '../data/const/vip';
import { currentMapRow } from '../data/mapRow';
import { isGrownFor } from '../data/needs';
import { GlobalData } from '../data/player/GlobalData';
import type { Point } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { CDManager } from '../kit/CDManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { randomNum } from '../kit/numbers';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { MsgId } from '../net/proto/MsgId';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst as keys } from '../settings/UserConfigConst';
import { MsgManager } from '../ui/messages/MsgManager';
import { MapBgLayer } from '../world/map/MapBgLayer';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import { isLeftAlone, leaveAlone } from './leftAlone';
import { MapManager } from './MapManager';
import { PickManager } from './PickManager';
import { PlayerControl } from './PlayerControl';
import { beginTrial, isHopeless } from './trial';

/** Seconds between two looks at the player's life. */
const DRINK_CHECK = 0.3;
/** After so many milliseconds a potion may be asked for again without an answer to the last one; on a slow line later. */
const DRINK = 1000;
const nextSip = () => SvrTimeUtils.clientTime + Math.max(DRINK, 2 * SvrTimeUtils.pingTime);
/** The same for a purchase: it may have been refused. */
const PURCHASE = 60_000;
/** Milliseconds between two flights from danger, by their setting. */
const PAUSES = { [keys.autoUseBack]: 3000, [keys.autoUseRandomTeleport]: 5000 };
/** Milliseconds for which he remembers who has struck him, and for which he leaves alone what does not fall. */
const GRUDGE = 5000;
const RESPECT = 300_000;
const FLED = '生命过低，已自动使用回城石';

const me = () => ThingManager.instance.playerThing;
const control = () => PlayerControl.getInstance();

const life = () => me()?.life ?? 0;
/** The `typeTwo` of what restores mana. */
const MANA = 2102;

/** What keeps alive who plays by himself, and keeps him busy: potions, flight, and ways to where enemies are. */
export class AIManager extends Singleton {
  /** Those of the map that are still to be visited. */
  hangupPoints: (readonly number[])[] = [];
  /** 0 while no potions are needed. */
  schedulerAutoDrug = 0;
  /** The last one is the best. */
  drugItems: readonly string[] = [];
  #drinksAgain = 0;
  #restoresAgain = 0;
  #buysAgain = 0;
  #struckBy = { id: '', at: 0 };
  /** The last stone did not work. */
  #stay = () => {};

  override _init(): void {
    const events = EventCenter.instance;
    events.on(EventType.SELF_INJURY, this.handleSelfInjury, this);
    events.on(EventType.ADD_ENEMY, this.addEnemy, this);
    events.on(EventType.THING_RELIVE, this.onThingRelive, this);
    events.on(EventType.MAP_ENTER, this.handleEnterMap, this);
    events.on(MsgId.C2S_302, this.#onItemUsed, this);
    this.drugItems = (ConfigManager.getGlobalPars('hpItem0') ?? '').split(';').filter(Boolean);
  }

  override destroy(): void {
    EventCenter.instance.targetOff(this);
    this.stopUseDrugItem();
  }

  /** A monster has come into sight, or an opponent in a battle: the walk in search of one ends. */
  addEnemy(data: NetData): void {
    const { isAutoFighting, targetId, preyId } = GlobalData.playerData;
    if (!isAutoFighting || targetId || me()?.isDead()) return;
    if (preyId && data.getString(NET_ATT.net_template_id) !== preyId) return;
    if (data.getBoolen(NET_ATT.net_dead) || data.getBoolen(NET_ATT.net_not_selected)) return;
    const enemy = ThingManager.instance.getThing(data.getString(NET_ATT.net_id));
    const isPrey =
      enemy?.type === ThingType.THING_MONSTER || (enemy && MapManager.getInstance().isOpponent(enemy));
    if (!isPrey || isLeftAlone(enemy.id) || PickManager.isNeedPickItem()) return;
    control().stopAutoMove();
    AIManager.turnTo(enemy);
  }

  /** He chooses it by himself: when it does not fall, he turns to others. */
  static turnTo(enemy: ThingBase): void {
    control().doThingClick(enemy, false);
    beginTrial(enemy);
  }

  /** Where only one way leads out others have to be in sight. */
  static leaveHopeless(): void {
    const foe = ThingManager.instance.getThingBase(GlobalData.playerData.targetId);
    if (!foe || !isHopeless(foe)) return;
    const maps = MapManager.getInstance();
    leaveAlone(foe.id, maps.isFuBen() ? undefined : RESPECT);
    if (!maps.isFuBen() || maps.getNearEnemy()) control().clearTarget();
    else leaveAlone(foe.id, 0);
  }

  /** The monster that has just struck him, unless he has seen that it does not fall. */
  get attacker(): ThingBase | null {
    const { id, at } = this.#struckBy;
    if (SvrTimeUtils.clientTime - at > GRUDGE || isLeftAlone(id)) return null;
    return ThingManager.instance.getThingBase(id);
  }

  handleSelfInjury(change = 0, by: Actor | null = null): void {
    if (change < 0 && by && ThingManager.instance.getThing(by.id)?.type === ThingType.THING_MONSTER)
      this.#struckBy = { id: by.id, at: SvrTimeUtils.clientTime };
    this.checkAutoUseDrug();
    this.#restoreMana();
    const { isAutoFighting } = GlobalData.playerData;
    const percent = life();
    // A killing blow is told before the death.
    if (!isAutoFighting || percent <= 0) return;
    const flees = (setting: string, below: string, leave: (showErr: boolean) => boolean) => {
      if (!SetManager.isOn(setting) || percent >= SetManager.getConfigVal(below, 0)) return false;
      if (!CDManager.isEnd(setting) || !leave(false)) return false;
      CDManager.setCd(setting, PAUSES[setting]!);
      return true;
    };
    if (flees(keys.autoUseBack, keys.useBackVPT, AIManager.transfer2Home)) {
      // Whoever was not looking wonders why he stands in town.
      rooms.social.addChatMsg({ id: 0, text: FLED, text1: FLED, pos: [MsgType.CHAT], type: undefined });
    } else flees(keys.autoUseRandomTeleport, keys.useRandomVPT, AIManager.transferByRandom);
  }

  onThingRelive(id: string): void {
    if (id === GlobalData.selfId) this.checkAutoUseDrug();
  }

  // ---- potions ----

  checkAutoUseDrug(): void {
    if (!SetManager.isOn(keys.autoUseHpDrug)) this.stopUseDrugItem();
    else this.schedulerAutoDrug ||= TimeManager.doLoop(() => this.doUseDrugItem(), DRINK_CHECK);
  }

  stopUseDrugItem(): void {
    TimeManager.clearTimer(this.schedulerAutoDrug);
    this.schedulerAutoDrug = 0;
  }

  doUseDrugItem(): void {
    const isNeeded =
      SetManager.isOn(keys.autoUseHpDrug) && life() <= SetManager.getConfigVal(keys.useHpDrugVPT, 0);
    if (!isNeeded || (me()?.isDead() ?? true)) {
      this.stopUseDrugItem();
      return;
    }
    if (SvrTimeUtils.clientTime < this.#drinksAgain) return;
    const suitable = this.drugItems.filter((id) => {
      const row = ItemManager.getItemConfigById(id);
      return row && isGrownFor(row, GlobalData.playerData) && SetManager.isOn(`autoDrug${id}`, 1);
    });
    const potion = suitable.findLast((id) => !ItemManager.checkCanUseItem(id));
    const item = potion && ItemManager.getItemInfoById(potion);
    if (item) {
      this.#drinksAgain = nextSip();
      ItemManager.useItem(item, 1, false);
    } else if (!suitable.some((id) => ItemManager.checkItemEnough(id))) this.#buy(suitable);
  }

  /** Only blows that fall on it take mana. */
  #restoreMana(): void {
    const own = me();
    if (!own || own.isDead() || !SetManager.isOn(keys.autoUseMpDrug)) return;
    const data = own.getData();
    const left = (100 * data.getNumber(NET_ATT.net_mp)) / data.getNumber(NET_ATT.net_maxmp);
    const { clientTime } = SvrTimeUtils;
    if (left > SetManager.getConfigVal(keys.useMpDrugVPT, 0) || clientTime < this.#restoresAgain) return;
    const potion = ItemManager.getRealItems().findLast(({ id }) => {
      const row = ItemManager.getItemConfigById(id);
      const isMana = row?.typeTwo === MANA && isGrownFor(row, GlobalData.playerData);
      return isMana && !ItemManager.checkCanUseItem(id);
    });
    if (!potion) return;
    this.#restoresAgain = nextSip();
    ItemManager.useItem(potion, 1, false);
  }

  /** One of each that the shop sells. */
  #buy(potions: readonly string[]): void {
    const now = SvrTimeUtils.clientTime;
    if (now < this.#buysAgain || !SetManager.isOn(keys.autoBuyDrug) || ItemManager.isBagFull()) return;
    this.#buysAgain = now + PURCHASE;
    const bought = () => {
      this.#buysAgain = 0;
    };
    for (const id of [...potions].reverse()) rooms.items.quickBuy(id, bought);
  }

  #onItemUsed(code: number): void {
    this.#drinksAgain = 0;
    if (code !== 0) this.#stay();
  }

  // ---- looking for enemies ----

  handleEnterMap(): void {
    this.#buysAgain = 0;
    this.hangupPoints = [];
  }

  /** The nearest one that has not had its turn. */
  getNextHangupPos(): Point | null {
    const own = me();
    if (!own) return null;
    if (!this.hangupPoints.length) this.hangupPoints = [...(currentMapRow()?.hangupPoints ?? [])];
    const distance = ([x, y]: readonly number[]) => (x! - own.logicX) ** 2 + (y! - own.logicY) ** 2;
    const [next] = [...this.hangupPoints].sort((a, b) => distance(a) - distance(b));
    if (!next) return null;
    this.hangupPoints.splice(this.hangupPoints.indexOf(next), 1);
    return { x: next[0]!, y: next[1]! };
  }

  /** Nobody is in sight. */
  static doRandomWalk(): void {
    const row = currentMapRow();
    const own = me();
    if (row?.allMapHangup !== 1 || !own) return;
    const roams = rooms.recharge.checkPermission(VipPermission.AllMapHangUp);
    // Who has the choice may also want to stay where he is.
    if (roams && SetManager.getConfigVal(keys.autoGameScope, 0) === 1) return;
    const goal = row.hangupPoints?.length
      ? AIManager.getInstance().getNextHangupPos()
      : roams
        ? AIManager.getRandomMovePos()
        : null;
    if (!goal || (goal.x === own.logicX && goal.y === own.logicY)) return;
    control().startAutoMove(row.id, goal.x, goal.y, AUTOMOVE_TYPE.move_to_pos, { cmd: 'autofight' });
  }

  /** Somewhere on the map; from a blocked cell it comes back towards the player. */
  static getRandomMovePos(): Point | null {
    const map = MapBgLayer.instance;
    const own = me();
    if (!map || !own) return null;
    const x = randomNum(2, map.getCellCols() - 3);
    const y = randomNum(2, map.getCellRows() - 3);
    const distance = Math.hypot(x - own.logicX, y - own.logicY);
    for (let back = 0; back < distance; back++) {
      const part = back / distance;
      const cell = {
        x: Math.round(x + (own.logicX - x) * part),
        y: Math.round(y + (own.logicY - y) * part),
      };
      if (!map.getLogicBlock(cell.x, cell.y)) return cell;
    }
    return null;
  }

  // ---- stones that carry the player away ----

  /** False when he stays; `showErr` tells him why. What he was doing goes on where he arrives. */
  static transferByRandom(showErr = true): boolean {
    const refusal = MapManager.getInstance().canFly();
    return AIManager.getInstance().#leave(ItemConst.RandomItemId, refusal, showErr, true);
  }
  static transfer2Home(showErr = true): boolean {
    const refusal = MapManager.getInstance().canFlyOut();
    return AIManager.getInstance().#leave(ItemConst.GoHomeItemId, refusal, showErr, false);
  }

  #leave(stone: string, refusal: string | null, showErr: boolean, goesOn: boolean): boolean {
    if (control().isLeaving) return false;
    const reason = refusal ?? ItemManager.checkCanUseItem(stone);
    if (reason) {
      if (showErr) MsgManager.showErrorText(reason);
      return false;
    }
    this.#stay = control().depart(goesOn ? control().getAutoCmd() : null);
    ItemManager.useItemById(stone);
    return true;
  }
}
