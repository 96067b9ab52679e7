/*
 * Applies attribute changes to an actor's store and sets off what depends on them. Texts from the
 * server are first turned into typed values, then `change` stores each one that differs and runs
 * its effects at once. `finish` follows once per message, so models, relations and listeners are
 * refreshed a single time however many attributes changed. Values from a renewed login record take
 * the same path without the parsing.
 */
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import type { UpdatePlayerAttr } from '../../net/proto/messages';
import type { Actor, AttChange, AttChanges } from '../attr/Actor';
import { NET_ATT, netAttName } from '../attr/NetAtt';
import { NetAttConst } from '../attr/NetAttConst';
import type { AttValue } from '../attr/NetData';
import { spelledNumber } from '../attr/spelledNumber';
import { changeLevel, effects, ownEffects, setName, updateFollowersName } from './attrEffects';
import { attChange } from './attrGains';
import { GlobalData } from './GlobalData';

/** Takes in what the server changes of the player's and the other actors' attributes. */
export class PlayerAttrChangeManager {
  /**
   * The helpers are offered on the class too, so callers need only this one import.
   */
  static readonly changeLevel = changeLevel;
  static readonly attChange = attChange;
  static readonly updateFollowersName = updateFollowersName;
  static readonly setName = setName;

  static setPlayerAttr({ id: actorId, list }: UpdatePlayerAttr): void {
    const own = actorId === '' || actorId === GlobalData.selfId;
    const actor = own ? GlobalData.player : rooms.world.getThing(actorId);
    // Ids below 1 and unreadable texts become null, which `change` skips.
    const values = list.map(({ intValue: id, strValue }) => {
      return [id, id > 0 ? readValue(id, strValue === 'null' ? '' : strValue) : null] as const;
    });
    // The death attribute is handled even when it repeats the stored state, so a revival is never
    // swallowed.
    if (actor) change(actor, own, values, NET_ATT.net_dead);
  }

  /** The player's own, as the login's record holds them: what he knows already is no news. */
  static renewOwn(values: Iterable<readonly [id: number, value: AttValue]>): void {
    if (GlobalData.player) change(GlobalData.player, true, values);
  }
}

/** `always`: that one counts although it is the same. */
function change(
  actor: Actor,
  own: boolean,
  values: Iterable<readonly [id: number, value: AttValue | null]>,
  always?: NET_ATT,
): void {
  // For the player the record's store is the one that counts; his actor is expected to share it.
  const data = own ? GlobalData.playerData.netData : actor.getData();
  const changes = new Map<number, AttChange>();
  for (const [id, newValue] of values) {
    if (newValue === null) continue;
    // An unset attribute reads as 0, so a first 0 or empty text is no change.
    const oldValue = data.getValue<number, number>(id, 0);
    if (id !== always && isSame(newValue, oldValue)) continue;
    // Stored before the effects run, so that they find the new value in the store; the old one
    // reaches them through `news`.
    data.setValue<number>(id, newValue);
    changes.set(id, { newValue, oldValue });
    const news = { actor, data, own, newValue, oldValue };
    effects[id]?.(news);
    if (own) ownEffects[id]?.(news);
  }
  // Sorted by id, so listeners see the same order whatever the message had.
  finish(actor, own, new Map([...changes].sort(([a], [b]) => a - b)));
}

const lives = [NET_ATT.net_hp, NET_ATT.net_maxhp, NET_ATT.net_mp, NET_ATT.net_maxmp];
const looks = [
  NET_ATT.net_fashion_cloth,
  NET_ATT.net_fashion_weapon,
  NET_ATT.net_fashion_wing,
  NET_ATT.net_fashion_type,
  NET_ATT.net_fashion_foot,
  NET_ATT.net_wing_res,
  NET_ATT.net_fabao_res,
  NET_ATT.net_foot,
  NET_ATT.net_mount_down_res,
  NET_ATT.net_mount_up_res,
];
/** By which friends are told from foes. */
const sides = [
  NET_ATT.net_group,
  NET_ATT.net_guild_id,
  NET_ATT.net_teamid,
  NET_ATT.net_serverid,
  NET_ATT.attr_kf_lm_id,
  NET_ATT.net_level,
  NET_ATT.net_pkvalue,
  NET_ATT.net_chengming,
];

/** What is done once for a whole message. */
function finish(actor: Actor, own: boolean, changes: AttChanges): void {
  // The groups below are tested against all changes together: new life and new maximum life cause
  // one event.
  const has = (id: number) => changes.has(id);
  const dead = changes.get(NET_ATT.net_dead);
  if (dead?.newValue === true) rooms.world.thingDie(actor.id);
  else if (dead) {
    actor.notifyRelive();
    EventCenter.instance.emit(EventType.THING_RELIVE, actor.id);
  }
  if (lives.some(has)) EventCenter.instance.emit(EventType.THING_HP_CHANGE, actor.id);
  if (looks.some(has)) rooms.world.updateThingModel(actor.getData());
  if (sides.some(has)) rooms.world.updatePkRelation(actor.getData());
  if (own) {
    // Gains and losses are reported before the general event.
    attChange(changes);
    EventCenter.instance.emit(EventType.ATTR_CHANGE, changes);
  }
  actor.updateAttData(changes);
}

/** Null for a text that should spell a number and doesn't. */
function readValue(id: number, text: string): string | number | boolean | null {
  // Such attributes stay text because digits may matter: "0012" would otherwise become 12.
  if (NetAttConst.AttNotNeed2Str[id]) return text;
  const value = spelledNumber(text, netAttName(id));
  if (value === null) return null;
  if (id === NET_ATT.net_dead) return value === 1;
  // Sent in hundredths: "250" is stored as 2.5.
  return id === NET_ATT.net_speed ? value / 100 : value;
}

/** A text equals the number that it spells. */
function isSame(a: AttValue, b: AttValue): boolean {
  // With mixed types "12" equals 12 and false equals 0, but two texts must match exactly: "012"
  // and "12" differ.
  return typeof a === typeof b ? a === b : Number(a) === Number(b);
}
