/** What happens at once when the server changes an attribute, by its id. */
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlatformManager } from '../../platform/PlatformManager';
import type { Actor, AttChange } from '../attr/Actor';
import { NET_ATT } from '../attr/NetAtt';
import type { NetData } from '../attr/NetData';
import { PK_RELATION } from '../const/combat';
import { EffectConst } from '../const/EffectConst';
import { NodeActionConst } from '../const/milestones';
import { ThingType } from '../const/ThingConst';
import { GameUtils } from '../GameUtils';
import { GlobalData } from './GlobalData';
import type { PlayerData } from './PlayerData';

/**
 * Both tables below hand this one object to their handlers. The values come in as the server sent
 * them, so a handler that needs a number or a text converts them itself.
 */
export interface Change extends AttChange {
  readonly actor: Actor;
  readonly data: NetData;
  /** The actor is the player. */
  readonly own: boolean;
}
type Effects = Readonly<Record<number, (change: Change) => void>>;

const events = EventCenter.instance;
const { social, systems, world } = rooms;

/**
 * Builds the handler for one field of `platformInfo`. The player's own value is stored before the
 * event goes out, so a listener that reads the field finds the new one; for other actors nothing
 * is stored, but the event and the model update still happen.
 */
const portalLevel =
  (field: keyof PlayerData['platformInfo']) =>
  ({ own, data, newValue }: Change) => {
    if (own) GlobalData.playerData.platformInfo[field] = Number(newValue);
    events.emit(EventType.PLATFORM_QQ_LVCHANGE);
    world.updateThingModel(data);
  };
const shengShou = () => events.emit(EventType.SHENG_SHOU_CHANGE);

/** For any actor. */
export const effects: Effects = {
  [NET_ATT.attr_todayrecharge_rmb]({ oldValue }) {
    // Going from 0 to 10 raises the event, going from 10 to 20 does not; the trigger below runs
    // both times.
    if (oldValue === 0) events.emit(EventType.DAY_RECHARGE_CHANGE);
    systems.triggerBySpecial();
  },
  [NET_ATT.storeExpand]: () => events.emit(EventType.STORE_EXPAND),
  [NET_ATT.packageExpand]: () => events.emit(EventType.PACKAGE_EXPAND),
  [NET_ATT.net_name]: rename,
  [NET_ATT.net_guild_name]({ actor, own, newValue }) {
    if (!own) social.updateFriendGuildName(actor.id, String(newValue));
    social.updateTeamPlayerGuildName(actor.id, String(newValue));
  },
  [NET_ATT.net_level]: ({ actor }) => actor.addEffect('levelup', EffectConst.LEVEL_UP, 101, 1),
  [NET_ATT.attr_hunhuan_lv]: ({ actor }) => world.updateHunHuanEffect(actor),
  [NET_ATT.attr_yinshen]({ actor, own, data, newValue }) {
    if (own) return;
    // 1 takes the actor out of the enemies, and out of the target if he is the one aimed at. Any
    // other value brings him back, provided the relation still says enemy.
    if (newValue === 1) {
      if (GlobalData.playerData.targetId === actor.id) rooms.control.clearTarget();
      events.emit(EventType.REMOVE_ENEMY, actor.id);
    } else if (data.getValue(NET_ATT.net_pk_relation) === PK_RELATION.ENEMY) {
      events.emit(EventType.ADD_ENEMY, data);
    }
  },
  [NET_ATT.qq_dawankalv]: portalLevel('dawankaLv'),
  [NET_ATT.qq_dawankaScore]: portalLevel('dawankaScore'),
  [NET_ATT.qq_dawantiyanlv]: portalLevel('dawankaTiyanLv'),
  [NET_ATT.attr_shengshou_star]: shengShou,
  [NET_ATT.attr_shengshou_exp]: shengShou,
  [NET_ATT.neiGongLv]: () => events.emit(EventType.NEI_GONG_LV_CHANGE),
};

/** For the player alone, after the others. */
export const ownEffects: Effects = {
  [NET_ATT.net_zslevel]: () => systems.triggerByZsLevel(),
  // This id stands in both tables: the effect above plays for any actor, and this adds what
  // concerns the player alone.
  [NET_ATT.net_level]: ({ newValue, oldValue }) => changeLevel(Number(newValue), Number(oldValue)),
  [NET_ATT.net_vip](change) {
    // The states are marked before the trigger runs, so whatever it starts already finds the
    // rewards on offer.
    offerRewards(GlobalData.playerData.vipBuyStatus, change);
    systems.triggerByVipLv(Number(change.newValue));
  },
  [NET_ATT.attr_hunhuan_lv](change) {
    offerRewards(GlobalData.playerData.hunhuanStatus, change);
    events.emit(EventType.ROLE_HUNHUANLV_CHANGE, change.oldValue, change.newValue);
  },
  [NET_ATT.attr_AtkSpeed]: () => rooms.control.updatePublicSkillCd(),
  [NET_ATT.attr_title_slot]: () => events.emit(EventType.TITLE_CHANGE),
  [NET_ATT.mingjie_num]: () => events.emit(EventType.MING_JIE_EXP_CHANGE),
};

/** The reward of every level that was reached can be taken, unless it was taken before. */
function offerRewards(states: number[], { oldValue, newValue }: Change): void {
  // Level n has its state at index n - 1: going from 2 to 4 sets indexes 2 and 3. `||=` leaves a
  // state that is not 0 as it is, and a level that falls or stays runs no step.
  for (let i = Number(oldValue); i < Number(newValue); i++) states[i] ||= 1;
}

function rename({ actor: { id }, own, newValue }: Change): void {
  const fullName = String(newValue);
  // The login has left only the name that is shown.
  if (own && fullName === GlobalData.playerData.origanlName) return;
  // This has to follow the check above, because `setName` overwrites the very name it compares
  // with.
  if (own) setName(fullName);
  else social.updateFriendName(id, fullName);
  // Friends and team get the full name, while pets and the event get the one that `getRealName`
  // makes of it.
  const newName = GameUtils.getRealName(fullName);
  social.updateTeamPlayerName(id, fullName);
  updateFollowersName(id, newName);
  if (!own) events.emit(EventType.OTHER_NAME_CHANGED, { id, newName });
}

export function setName(fullName: string): void {
  GlobalData.playerData.origanlName = fullName;
  events.emit(EventType.NAME_CHANGE);
}

/** Pets carry their owner's name before that of their kind. */
export function updateFollowersName(ownerId: string, name: string): void {
  for (const pet of world.getThingByType(ThingType.THING_FOLLOWER)) {
    const data = pet.getData();
    if (data.getString(NET_ATT.net_owner_id) !== ownerId) continue;
    // The last part after 的 is the kind, so an owner's name that contains 的 itself does no harm:
    // `A的B的小狗` yields `小狗`. A name that is empty or ends in 的 falls back to the default kind.
    const kind = data.getString(NET_ATT.net_name).split('的').at(-1) || '小老虎';
    pet.setAttValue(NET_ATT.net_name, `${name}的${kind}`);
  }
}

/**
 * Takes the new level first, whereas the event at the end passes the old one first.
 */
export function changeLevel(level: number, oldLevel: number): void {
  GlobalData.playerData.roleLevelUpTime = SvrTimeUtils.getSvrTime();
  systems.triggerByLv(level, oldLevel);
  rooms.items.checkItemUseByType(1);
  PlatformManager.sendActionNode(NodeActionConst.LevelChange);
  events.emit(EventType.ROLE_ATTR_LEVEL_CHANGE, oldLevel, level);
}
