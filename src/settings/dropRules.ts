/**
 * What of the drops is shown and what is picked up: by class, and in it by item. Either counts only while both its
 * class and itself are on.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { SetManager } from './SetManager';

/** An item, or without `itemId` its whole class. */
export interface DropKind {
  readonly name: string;
  readonly classify: number;
  readonly itemId?: string;
}

interface Rule {
  isOn(kind: DropKind): boolean;
  set(kind: DropKind, on: boolean): void;
  keep(): void;
}

const showKey = ({ classify, itemId }: DropKind) => (itemId ? `showdrop_d${itemId}` : `showdrop${classify}`);
const pickKey = ({ classify, itemId }: DropKind) => `canpickup_${itemId ?? classify}`;

export const showRule: Rule = {
  isOn: (kind) => SetManager.isOn(showKey(kind), 1),
  set: (kind, on) => SetManager.setConfig(showKey(kind), on ? 1 : 0),
  keep: () => SetManager.save(),
};
export const pickRule: Rule = {
  isOn: (kind) => SetManager.getRuntimeConfig(pickKey(kind), 1) > 0,
  set: (kind, on) => SetManager.setRuntimeConfig(pickKey(kind), on ? 1 : 0),
  keep: () => SetManager.savePickupSettings2Svr(),
};

/** Classes above 100 are of items, the others of equipment. */
export function itemsOfClass(classify: number): DropKind[] {
  const rows = ConfigManager.getAllData(classify > 100 ? DataFileName.Item : DataFileName.Equip) ?? [];
  return rows
    .filter((row) => row.classify && Number(row.classify) === classify)
    .sort((a, b) => (a.sortIndex ?? Infinity) - (b.sortIndex ?? Infinity) || 0)
    .map(({ itemId, name }) => ({ itemId, name, classify }));
}

const changed = new Set<Rule>();

/**
 * A class takes all that is in it along. An item that is switched on in a class that is off takes the class along, but
 * nothing else in it.
 */
export function switchDrops(rule: Rule, kind: DropKind, on: boolean): void {
  const whole = { ...kind, itemId: undefined };
  const opens = !!kind.itemId && on && !rule.isOn(whole);
  if (!kind.itemId || opens) {
    for (const item of itemsOfClass(kind.classify)) rule.set(item, on && !opens);
    rule.set(whole, on);
  }
  if (kind.itemId) rule.set(kind, on);
  changed.add(rule);
  rooms.control.refreshDropItems();
  EventCenter.instance.emit(EventType.DROP_RULES_CHANGE);
}

/** On the device or on the server, whatever has changed. */
export function keepDropRules(): void {
  for (const rule of changed) rule.keep();
  changed.clear();
}
