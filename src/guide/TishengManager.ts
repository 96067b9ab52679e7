/*
 * Keeps the map of prompts and emits TISHENG_LIST_CHANGE so that whoever shows them can draw them
 * anew. Callers use the static methods, which all work on the map of the single instance. An
 * ordinary prompt is put together from the table and the caller's arguments; the soul ring has a
 * fixed one and a guide that comes and goes with it.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { Singleton } from '../kit/Singleton';
import { GuideComp } from './GuideComp';

export interface Tisheng {
  readonly title: string;
  /** A link command. */
  readonly cmd: readonly string[] | null;
  readonly index: number;
  readonly type?: number;
}

export const SOUL_RING = 'hunhuanUpgrade';
const SOUL_RING_GUIDE = 'hunhuanbubble';
const soulRing: Tisheng = { title: '魂环升级', type: 1, cmd: ['open', DialogName.VipDlg, '1'], index: 0 };

const rowOf = (id: string) => ConfigManager.getData(DataFileName.TiShengData, id);
const changed = () => EventCenter.instance.emit(EventType.TISHENG_LIST_CHANGE);

/** What the player can improve now, each with the way to it. */
export class TishengManager extends Singleton {
  /** In the order in which they were first listed. */
  tishengMap = new Map<string, Tisheng>();

  static get instance(): TishengManager {
    return TishengManager.getInstance();
  }

  init(): void {
    // This is a new map, so a reference taken before init no longer sees the changes.
    this.tishengMap = new Map();
  }

  /**
   * Both bounds are included. An id without a row gives false, which is why showTisheng looks at
   * the row first.
   */
  static checkTiShengLevel(id: string): boolean {
    const row = rowOf(id);
    const { level } = GlobalData.playerData;
    return row !== null && level >= row.minLv && level <= row.maxLv;
  }

  /** The table's words count before the caller's. */
  static showTisheng(
    this: void,
    id: string,
    isShow: boolean,
    cmd: Tisheng['cmd'] = null,
    title = '',
    index = 0,
  ): void {
    const { tishengMap } = TishengManager.instance;
    const row = rowOf(id);
    // An empty command in the row falls back to the caller's, but a missing index becomes 0.
    const prompt: Tisheng = row
      ? { title: row.name, cmd: row.cmd?.length ? row.cmd : cmd, index: row.index ?? 0 }
      : { title, cmd, index };
    const isMeant = isShow && (!row || TishengManager.checkTiShengLevel(id));
    // Setting a listed id again keeps its place in the map; a prompt without a title is taken out
    // instead.
    if (isMeant && prompt.title) tishengMap.set(id, prompt);
    else tishengMap.delete(id);
    changed();
  }

  static removeTisheng(id: string): void {
    if (TishengManager.instance.tishengMap.delete(id)) changed();
  }

  static showHunhuanUpgrade(isShow: boolean): void {
    const { tishengMap } = TishengManager.instance;
    const isListed = tishengMap.has(SOUL_RING);
    if (isShow) {
      // The guide is shown only on the change from unlisted to listed, not on each repeated call.
      if (!isListed) GuideComp.showGuide(SOUL_RING_GUIDE);
      tishengMap.set(SOUL_RING, soulRing);
      changed();
    } else if (isListed) {
      GuideComp.removeGuide(SOUL_RING_GUIDE);
      TishengManager.removeTisheng(SOUL_RING);
    }
  }
}
