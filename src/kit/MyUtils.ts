import { type Button, host, type Node, Sprite } from '../engine';
import { format } from './format';
import * as geometry from './geometry';
import * as numbers from './numbers';
import { StringUtils } from './StringUtils';

/** The small helpers that nearly every window uses. */
export const MyUtils = {
  ...numbers,
  ...geometry,

  /** Greys every picture of a subtree, or gives the colours back. */
  setAllGray(node: Node, grey: boolean): void {
    for (const sprite of node.findBelow(Sprite)) sprite.grey = grey;
  },

  /** A disabled button is grey and takes no clicks. */
  setBtnEnabeld(button: Button, enabled = true): void {
    button.interactable = enabled;
    const picture = button.getComponent(Sprite) ?? button.node.getChild('Background', Sprite);
    if (picture) picture.grey = !enabled;
  },

  /** How many members are set: not empty, zero or false. */
  getEquipLen(members: object | null | undefined): number {
    const values = members instanceof Map ? [...members.values()] : Object.values(members ?? {});
    return values.filter(Boolean).length;
  },

  /** "Number", "String", "Array", "Object" and so on. */
  getDataType: (value: unknown): string => Object.prototype.toString.call(value).slice(8, -1),

  /** Puts a text on the clipboard; false when the browser refuses. */
  Copy(text: string): boolean {
    return host.copy(text);
  },

  /** How long until something opens; type 25 is the only one with a text. */
  getSpecialTimeShow(ms: number, type: number, pad = false): string {
    if (type !== 25) return '00:00:00';
    const seconds = Math.max(Math.floor(ms / 1000), 0);
    const days = Math.floor(seconds / 86_400);
    const [h, m, s] = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
    const show = (value: number) => (pad ? StringUtils.prefixInteger(value, 2) : value);
    if (days > 0) return format('%s天后开启', days);
    if (h > 0) return format('%s时%s分后开启', show(h), show(m));
    return format('%s分%s秒后开启', show(m), show(s));
  },
};
