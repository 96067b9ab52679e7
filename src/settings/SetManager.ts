import type { AttChanges } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { VipPermission } from '../data/const/vip';
import { itemRow } from '../data/itemRows';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { host, Node } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import type { RequestValues } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { GuaJiSheZhi, PickList, Str2MsgList } from '../net/proto/messages';
import { AudioManager } from './AudioManager';
import { autoPlaySettings, keyFromServer, pickupSettings } from './SetManager.messages';
import { startSettings, UserConfigConst } from './UserConfigConst';

export type SettingValue = number | string | readonly number[];

/** An item or a piece of equipment, by the class under which players choose what to pick up. */
interface ClassedRow {
  readonly itemId: string;
  readonly classify: string;
}

/**
 * The player's settings, by the keys of `UserConfigConst`: kept on the device for each role, some of them also by the
 * server. Every change raises `SET_CHANGE` (key, value).
 */
export class SetManager {
  static userConfig = startSettings();
  /** Switches that the server keeps, or nobody. */
  static readonly runtimeConfig = new Map<string, number>();
  static _eventNode: Node | null = null;

  /** The role's own settings; a role without any begins with the usual ones, whoever played before. */
  static init(): void {
    UserConfigConst.saveName = GlobalData.playerData.origanlName;
    SetManager.userConfig = readStored(UserConfigConst.saveName) ?? startSettings();
    SetManager.runtimeConfig.clear();
    unsaved.clear();
    applySound();
    SetManager.initEvents();
    for (const id of [MsgId.C2S_292, MsgId.C2S_294, MsgId.C2S_17]) NetClient.sendMsg(id);
    switchOnAutoExp();
  }

  static destroy(): void {
    SetManager._eventNode?.destroy();
    SetManager._eventNode = null;
  }

  static initEvents(): void {
    SetManager.destroy();
    SetManager._eventNode = new Node('SetManager');
    const events = EventProxy.create(SetManager._eventNode);
    events.addEvent(MsgId.S2C_17, SetManager.handleBaseData);
    events.addEvent(MsgId.S2C_294, SetManager.handlePickData);
    events.addEvent(MsgId.S2C_292, SetManager.handleGuajiData);
    events.addEvent(EventType.ATTR_CHANGE, SetManager.handleAttrUpdate);
    events.addEvent(EventType.NAME_CHANGE, SetManager.moveAlong);
  }

  /**
   * The value, or the fallback where there is none. The fallback says what is wanted: with a number "1" is 1, since
   * the server sends some settings as texts.
   */
  static getConfigVal(key: string, fallback: number): number;
  static getConfigVal(key: string, fallback: string): string;
  static getConfigVal(key: string, fallback: readonly number[]): readonly number[];
  static getConfigVal(key: string, fallback: SettingValue): SettingValue {
    const value = SetManager.userConfig.get(key) ?? fallback;
    if (typeof fallback === 'number') {
      const number = Number(value);
      return Number.isNaN(number) ? fallback : number;
    }
    if (typeof fallback === 'string') return String(value);
    return Array.isArray(value) ? value : fallback;
  }

  /** Of a setting that is a switch. */
  static isOn(key: string, fallback: 0 | 1 = 0): boolean {
    return SetManager.getConfigVal(key, fallback) > 0;
  }

  /** Lasts until the program ends, or for good after `save`. */
  static setConfig(key: string, value: SettingValue): void {
    SetManager.userConfig.set(key, value);
    SetManager.checkSpecialConf(key);
    EventCenter.instance.emit(EventType.SET_CHANGE, key, value);
  }

  static checkSpecialConf(key: string): void {
    if (key === UserConfigConst.pickupOwn || key === UserConfigConst.isSelfPickup) {
      rooms.control.refreshDropItems();
    } else if (key === UserConfigConst.autoUseExp && SetManager.getConfigVal(key, 0) === 1) {
      rooms.items.checkAutoUseExp();
    }
  }

  static save(): void {
    const text = JSON.stringify(Object.fromEntries(SetManager.userConfig));
    host.storage.set(UserConfigConst.saveName, text);
    MyLog.log('save config:', text);
  }

  /** They lie under the role's name, which is another one now. */
  static moveAlong(): void {
    const { saveName: before } = UserConfigConst;
    const { origanlName: name } = GlobalData.playerData;
    if (name === before) return;
    UserConfigConst.saveName = name;
    SetManager.save();
    host.storage.remove(before);
  }

  static getRuntimeConfig(key: string, fallback: number): number {
    return SetManager.runtimeConfig.get(key) ?? fallback;
  }
  static setRuntimeConfig(key: string, value: number): void {
    SetManager.runtimeConfig.set(key, value);
  }

  /** Into the server's free list of settings. */
  static saveServerBykeyValue(key: string, value: string | number): void {
    keep(`save ${key}`, MsgId.C2S_18, () => ({ list: [{ strValue: key, strValue2: String(value) }] }));
  }
  static saveGuajiSettings2Svr(): void {
    keep('save automatic play', MsgId.C2S_291, autoPlaySettings);
  }
  static savePickupSettings2Svr(): void {
    keep('save pick-up', MsgId.C2S_293, pickupSettings);
  }
  /** On a new line: what was lost with the old one. */
  static saveAgain(): void {
    for (const save of [...unsaved.values()]) save();
  }

  /** Whose the drop is: 1 the player's, -1 free or somebody else's, 0 never to be picked up. */
  static checkCanPickDropItem({ classify, itemId }: ClassedRow, owner: number): boolean {
    const { getRuntimeConfig, getConfigVal } = SetManager;
    const map = currentMapRow();
    const takesFree = map?.checkPick === 1 || getConfigVal(UserConfigConst.pickupOwn, 0) === 0;
    if (owner !== 1 && !(owner === -1 && takesFree)) return false;
    if (!Number(classify)) return true;
    return getRuntimeConfig(`canpickup_${classify}`, 1) > 0 && getRuntimeConfig(`canpickup_${itemId}`, 1) > 0;
  }

  /** Whether a drop's name and effect are shown. */
  static checkShowDropItem(itemId: string): boolean {
    const classify = itemRow(itemId)?.classify;
    if (!Number(classify)) return true;
    const { getConfigVal } = SetManager;
    return getConfigVal(`showdrop${classify}`, 1) > 0 && getConfigVal(`showdrop_d${itemId}`, 1) > 0;
  }

  /** Whether the item can be recycled, and whether it shall be; what brings a red packet may be spared. */
  static checkNeedRecyle(itemId: string, sparesHB = false): [canBe: boolean, shallBe: boolean] {
    const type = ConfigManager.getData(DataFileName.RecycleData, itemId)?.recyleType;
    if (type === undefined) return [false, false];
    const isOn = [type, itemId].every((key) => SetManager.getRuntimeConfig(`recyle_${key}`, 0) === 1);
    const isSpared = () =>
      sparesHB &&
      SetManager.getConfigVal(UserConfigConst.prioritizeRecyclingHB, 0) === 1 &&
      rooms.items.checkIsHBEquip(itemId);
    return [true, isOn && !isSpared()];
  }

  static handleBaseData(_code: number, reply: Str2MsgList | null): void {
    for (const { strValue, strValue2 } of reply?.list ?? []) SetManager.setConfig(strValue, strValue2);
  }

  static handleGuajiData(_code: number, reply: GuaJiSheZhi | null): void {
    if (!reply) return;
    // The server's list of maps has commas, ours has "&"; there are two at most.
    SetManager.setConfig(UserConfigConst.botGameMap, (reply.map ?? '').replace(',', '&'));
    for (const { strValue, intValue } of reply.other) SetManager.setConfig(keyFromServer(strValue), intValue);
    for (const { strValue, intValue } of reply.huishous) SetManager.setRuntimeConfig(strValue, intValue);
    SetManager.save();
  }

  static handlePickData(code: number, reply: PickList | null): void {
    // A request that failed says nothing about the rules: ours must not replace them.
    if (code !== 0) return;
    // The server has no rules for the role yet.
    if (!reply?.itemList.length) SetManager.savePickupSettings2Svr();
    for (const { type, typevalue, itemList } of reply?.itemList ?? []) {
      SetManager.setRuntimeConfig(`canpickup_${type}`, typevalue);
      for (const { strValue2, intValue } of itemList) {
        SetManager.setRuntimeConfig(`canpickup_${strValue2}`, intValue);
      }
    }
  }

  static handleAttrUpdate(changes: AttChanges): void {
    if (changes.has(NET_ATT.attr_hunhuan_lv)) switchOnAutoExp();
  }
}

function readStored(name: string): Map<string, SettingValue> | null {
  const text = host.storage.get(name);
  if (!text) return null;
  try {
    const stored: unknown = JSON.parse(text);
    if (stored && typeof stored === 'object' && !Array.isArray(stored)) {
      return new Map(Object.entries(stored as Record<string, SettingValue>));
    }
  } catch {}
  MyLog.error('the stored settings cannot be read');
  return null;
}

function applySound(): void {
  const { musicVol, soundVol, musicOpen, soundOpen } = UserConfigConst;
  AudioManager.setVolume(SetManager.getConfigVal(musicVol, 50));
  AudioManager.setSoundVolume(SetManager.getConfigVal(soundVol, 50));
  AudioManager.enableMusic = SetManager.getConfigVal(musicOpen, 1) === 1;
  AudioManager.enableSound = SetManager.getConfigVal(soundOpen, 1) === 1;
}

/** Once, when the player first has the right; what the player chooses later stands. */
function switchOnAutoExp(): void {
  const { autoUseExp, setAutoUseExp } = UserConfigConst;
  if (!rooms.recharge.checkPermission(VipPermission.AutoUseExp)) return;
  if (SetManager.getConfigVal(setAutoUseExp, 0) === 1) return;
  SetManager.setConfig(setAutoUseExp, 1);
  SetManager.setConfig(autoUseExp, 1);
  SetManager.save();
}

/** What the server has not answered yet. */
const unsaved = new Map<string, () => void>();

function keep<Id extends 18 | 291 | 293>(what: string, id: Id, values: () => RequestValues<Id>): void {
  const again = () => keep(what, id, values);
  unsaved.set(what, again);
  NetClient.sendMsgCallBack(id, values(), (_reply, code) => {
    // A later change still waits for its own answer.
    if (unsaved.get(what) === again) unsaved.delete(what);
    MyLog.log(what, code);
  });
}
